// Frost grows in from the corners as crystals.
uniform float Strength;

float crystal(vec2 at)
{
    vec2 cell = floor(at), rest = fract(at);
    float jump = fract(sin(dot(cell, vec2(12.99, 78.23))) * 43758.5);
    return abs(rest.x + rest.y * (jump * 2. - 1.) - jump);
}

void main()
{
    float edge = length((Uv - .5) * vec2(1.15, 1.25));
    float frost = smoothstep(.42, .85, edge + crystal(Uv * vec2(21., 12.)) * .16) * Strength;
    vec2 bend = (vec2(crystal(Uv * 17.), crystal(Uv * 17. + 5.)) - .5) * .014 * frost;
    vec3 own = texture2D(Picture, Uv + bend).rgb;
    own = mix(own, dot(own, vec3(.3, .59, .11)) * vec3(.85, 1.05, 1.2), .45 * Strength);
    gl_FragColor = vec4(mix(own, vec3(.86, .96, 1.), frost * .8), 1.);
}
