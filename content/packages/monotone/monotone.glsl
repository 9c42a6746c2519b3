// Grey for 0, sepia for 1.
float light = dot(texel.rgb, vec3(0.3, 0.59, 0.11));
vec3 sepia = vec3(1.07, 0.87, 0.62) * light;
return vec4(mix(vec3(light), sepia, _ColorType), texel.a);
