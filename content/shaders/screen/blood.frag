uniform float Strength;

void main()
{
    vec3 own = texture2D(Picture, Uv).rgb;
    float light = dot(own, vec3(.3, .59, .11));
    float beat = .5 + .5 * sin(Time * 7.), edge = length((Uv - .5) * vec2(1.2, 1.3));
    vec3 red = mix(vec3(.2, 0., .02), vec3(1., .32, .26), light);
    gl_FragColor = vec4(mix(own, red, (.2 + smoothstep(.35, .85 - beat * .1, edge) * .8) * Strength), 1.);
}
