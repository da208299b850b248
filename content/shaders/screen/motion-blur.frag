uniform float Strength;

void main()
{
    vec3 sum = vec3(0.);
    for (int i = 0; i < 8; i++) sum += texture2D(Picture, Uv + vec2((float(i) - 3.5) * .0042 * Strength, 0.)).rgb;
    gl_FragColor = vec4(sum * .125, 1.);
}
