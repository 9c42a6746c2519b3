// Nothing but a gleam across the picture, from the upper left to the lower right. The tint's alpha says how far it has come.
float gap = abs(uv.x * 0.7 + uv.y * 0.3 - (tint.a * 1.5 - 0.25));
return vec4(tint.rgb * (1.0 - smoothstep(0.0, 0.14, gap)) * texel.a, 0.0);
