// Everything streams past like paint in water.
uniform float Strength;

void main()
{
    vec2 at = Uv;
    for (int i = 1; i <= 3; i++)
    {
        float scale = float(i) * 4.7;
        at += vec2(sin(at.y * scale + Time * 1.9 + float(i)), cos(at.x * scale - Time * 1.3)) * (.02 / float(i)) * Strength;
    }
    vec3 own = texture2D(Picture, at).rgb;
    gl_FragColor = vec4(own + (at.x - Uv.x + at.y - Uv.y) * 4. * vec3(.5, .8, 1.), 1.);
}
