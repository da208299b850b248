uniform float Strength;

void main()
{
    vec2 sway = vec2(sin(Uv.y * 9. + Time * 1.9), sin(Uv.x * 7. + Time * 1.4)) * .005 * Strength;
    vec3 own = texture2D(Picture, Uv + sway).rgb;
    float light = dot(own, vec3(.3, .59, .11)), edge = length((Uv - .5) * vec2(1.2, 1.2)) + sin(Time * 2.) * .04;
    vec3 sick = mix(vec3(.16, .05, .22), vec3(.72, .95, .35), light);
    gl_FragColor = vec4(mix(own, sick, (.25 + .65 * smoothstep(.3, .8, edge)) * Strength), 1.);
}
