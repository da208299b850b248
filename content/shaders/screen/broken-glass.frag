// Splinters about the centre, each showing the picture a little aside, with bright edges.
uniform float Strength;
uniform vec2 Centre;

float chance(float seed) { return fract(sin(seed * 91.7) * 4375.85); }

void main()
{
    vec2 away = (Uv - Centre) * vec2(Pixel.z / Pixel.w, 1.);
    float far = length(away), turn = atan(away.y, away.x) * 2.069014 + far * 1.1;     // 13 splinters round the centre
    float sector = mod(floor(turn), 13.), ring = floor(log2(far * 9. + .6) * 1.3 + chance(sector) * .9);
    float seed = sector * 7. + ring * 13. + 3.;
    vec2 aside = (vec2(chance(seed), chance(seed + 1.)) - .5) * .05 * Strength;
    float inTurn = fract(turn), inRing = fract(log2(far * 9. + .6) * 1.3 + chance(sector) * .9);
    float crack = smoothstep(.016, 0., min(inTurn, 1. - inTurn) * far) + smoothstep(.012, 0., min(inRing, 1. - inRing) * far);
    vec3 own = texture2D(Picture, Uv + aside).rgb * (1. + (chance(seed + 2.) - .5) * .35 * Strength);
    gl_FragColor = vec4(own + min(crack, 1.) * .5 * Strength, 1.);
}
