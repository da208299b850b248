// Bright places bleed into long horizontal streaks, and the whole picture warms up.
uniform float Strength;

void main()
{
    vec4 own = texture2D(Picture, Uv);
    vec3 light = vec3(0.);
    for (int i = 1; i <= 6; i++)
    {
        vec2 away = vec2(.008 * float(i * i) * .5, 0.);
        light += max(texture2D(Picture, Uv + away).rgb - .78, 0.) / float(i);
        light += max(texture2D(Picture, Uv - away).rgb - .78, 0.) / float(i);
    }
    gl_FragColor = vec4(own.rgb + (light * vec3(.55, .45, .33) + .03) * Strength, 1.);
}
