void main()
{
    vec4 own = texture2D(Picture, Uv);
    gl_FragColor = vec4(own.a - own.rgb, own.a) * Colour;
}
