uniform float Strength;

void main()
{
    vec2 swell = vec2(sin(Uv.y * 24. + Time * 2.6), cos(Uv.x * 19. + Time * 2.1)) * .006 * Strength;
    vec3 own = texture2D(Picture, Uv + swell).rgb;
    float net = sin(Uv.x * 31. + sin(Uv.y * 23. + Time * 1.3) * 2.) * sin(Uv.y * 37. + sin(Uv.x * 19. - Time * 1.7) * 2.);
    own = mix(own, own * vec3(.55, .9, 1.1) + vec3(0., .04, .08), Strength * .8);
    gl_FragColor = vec4(own + smoothstep(.75, 1., net) * .22 * Strength, 1.);
}
