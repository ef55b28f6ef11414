/** The text colours of shifts and notes. */
export const colorArray = [
  { label: '黑', value: '#000000' },
  { label: '红', value: '#FF1500' },
  { label: '黄', value: '#FDB52E' },
  { label: '绿', value: '#00CBCB' },
  { label: '蓝', value: '#1E6FFF' },
  { label: '紫', value: '#6D7BFF' },
  { label: '橙', value: '#FC7032' },
  { label: '深红', value: '#921617' },
]
