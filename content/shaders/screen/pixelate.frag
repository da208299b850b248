uniform float Strength;

void main()
{
    vec2 cell = Pixel.xy * (1. + floor(Pixel.w / 60. * Strength));
    gl_FragColor = vec4(texture2D(Picture, (floor(Uv / cell) + .5) * cell).rgb, 1.);
}
