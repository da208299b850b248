// For pictures that are drawn much smaller than they are: four looks for each pixel keep thin lines whole.
void main()
{
    vec2 across = dFdx(Uv) * .25, down = dFdy(Uv) * .25;
    vec4 sum = texture2D(Picture, Uv + across + down) + texture2D(Picture, Uv - across - down);
    sum += texture2D(Picture, Uv + across - down) + texture2D(Picture, Uv - across + down);
    gl_FragColor = sum * .25 * Colour;
}
