uniform float Strength;

void main()
{
    float tear = step(.97, fract(sin(floor(Uv.y * 40.) * 7.1 + floor(Time * 11.)) * 437.5)) * .02 * Strength;
    vec2 at = vec2(Uv.x + tear, Uv.y);
    float apart = .0022 * Strength;
    vec3 own = vec3(texture2D(Picture, at + vec2(apart, 0.)).r, texture2D(Picture, at).g, texture2D(Picture, at - vec2(apart, 0.)).b);
    float rows = .82 + .18 * sin(Uv.y * Pixel.w * 2.1), snow = fract(sin(dot(Uv, vec2(127.1, 311.7)) + Time) * 43758.5) - .5;
    own = own * mix(1., rows, Strength) + snow * .1 * Strength;
    gl_FragColor = vec4(own * (1. - dot(Uv - .5, Uv - .5) * .7 * Strength), 1.);
}
