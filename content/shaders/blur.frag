uniform float Reach;

void main()
{
    vec2 far = Pixel.xy * Reach, near = far * .5;
    vec4 sum = texture2D(Picture, Uv) * 2.;
    sum += texture2D(Picture, Uv + vec2(far.x, 0.)) + texture2D(Picture, Uv - vec2(far.x, 0.));
    sum += texture2D(Picture, Uv + vec2(0., far.y)) + texture2D(Picture, Uv - vec2(0., far.y));
    sum += texture2D(Picture, Uv + near) + texture2D(Picture, Uv - near);
    sum += texture2D(Picture, Uv + vec2(near.x, -near.y)) + texture2D(Picture, Uv + vec2(-near.x, near.y));
    gl_FragColor = sum * .1 * Colour;
}
