// Only the shape counts; its edge is soft.
void main()
{
    vec2 soft = Pixel.xy * .9;
    float cover = texture2D(Picture, Uv + soft).a + texture2D(Picture, Uv - soft).a;
    cover += texture2D(Picture, Uv + vec2(soft.x, -soft.y)).a + texture2D(Picture, Uv + vec2(-soft.x, soft.y)).a;
    gl_FragColor = Colour * (cover * .25);
}
