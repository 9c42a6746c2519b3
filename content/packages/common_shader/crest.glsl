// A crest in the material's colour, with a faint halo around its lines.
float lines = texture(_LerpMask, uv).a;
float halo = textureLod(_LerpMask, uv, 4.0).a * (1.0 - smoothstep(0.42, 0.5, length(uv - 0.5)));
float cover = max(lines, halo * 0.5) * tint.a;
return vec4(tint.rgb * cover, cover);
