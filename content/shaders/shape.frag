// Only the shape counts.
void main()
{
    gl_FragColor = Colour * texture2D(Picture, Uv).a;
}
