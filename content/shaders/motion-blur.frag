uniform float Reach;

void main()
{
    vec2 go = vec2(Pixel.x * Reach * .25, 0.);
    vec4 sum = texture2D(Picture, Uv) * 2.;
    for (int i = 1; i <= 4; i++) sum += texture2D(Picture, Uv + go * float(i)) + texture2D(Picture, Uv - go * float(i));
    gl_FragColor = sum * .1 * Colour;
}
