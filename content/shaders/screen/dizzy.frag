// The picture turns about its middle and is seen twice.
uniform float Strength;

void main()
{
    vec2 away = Uv - .5;
    float turn = sin(Time * 2.1) * .09 * length(away) * Strength;
    vec2 at = vec2(away.x * cos(turn) - away.y * sin(turn), away.x * sin(turn) + away.y * cos(turn)) + .5;
    vec2 apart = vec2(.011 * sin(Time * 3.3), .005 * cos(Time * 2.7)) * Strength;
    gl_FragColor = vec4((texture2D(Picture, at + apart).rgb + texture2D(Picture, at - apart).rgb) * .5, 1.);
}
