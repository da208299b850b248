// A picture cut to a disc.
void main()
{
    float edge = length(Uv - .5) * 2.;
    gl_FragColor = texture2D(Picture, Uv) * Colour * (1. - smoothstep(.95, 1., edge));
}
