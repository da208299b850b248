// Hot air trembles, flames lick in from below.
uniform float Strength;

float wave(vec2 at) { return sin(at.x * 23. + sin(at.y * 17. - Time * 5.) * 1.7) * sin(at.y * 13. - Time * 7. + at.x * 5.); }

void main()
{
    vec2 shake = vec2(wave(Uv), wave(Uv.yx)) * .0035 * Strength;
    vec3 own = texture2D(Picture, Uv + shake).rgb;
    float edge = length((Uv - .5) * vec2(1.1, 1.3)) + wave(Uv * 1.7) * .05 + (Uv.y - .5) * .25;
    vec3 flame = mix(vec3(.9, .2, .05), vec3(1., .75, .2), smoothstep(.62, .85, edge));
    gl_FragColor = vec4(mix(own * mix(vec3(1.), vec3(1.15, .9, .75), Strength), flame, smoothstep(.5, .9, edge) * .75 * Strength), 1.);
}
