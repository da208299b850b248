// A pressure wave runs out from the centre and drags the picture along.
uniform float Strength;
uniform vec2 Centre;

void main()
{
    vec2 away = Uv - Centre;
    float far = length(away * vec2(Pixel.z / Pixel.w, 1.));
    vec3 sum = vec3(0.);
    for (int i = 0; i < 8; i++) sum += texture2D(Picture, Uv - away * (float(i) * .016 * Strength)).rgb;
    float wave = smoothstep(.16, 0., abs(far - (1. - Strength) * 1.3));
    gl_FragColor = vec4(sum * .125 + vec3(1., .72, .4) * (wave * .35 + .12 * max(0., 1. - far * 1.5)) * Strength, 1.);
}
