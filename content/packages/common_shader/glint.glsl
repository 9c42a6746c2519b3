// A gleam across what is drawn, from the upper left to the lower right: it has come by a part of the way, "_Place" from 0 to 1.
vec4 drawn = texel * vec4(tint.rgb * tint.a, tint.a);
float gap = abs(uv.x * 0.7 + uv.y * 0.3 - (_Place * 1.4 - 0.2));
return drawn + vec4(vec3(1.0, 0.94, 0.78) * smoothstep(0.12, 0.0, gap) * drawn.a * 0.8, 0.0);
