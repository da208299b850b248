// The picture parts into three that drift round each other, each in a colour of its own.
uniform float Strength;

void main()
{
    vec2 way = vec2(cos(Time * 1.7), sin(Time * 2.3)) * .014 * Strength;
    vec3 own = vec3(texture2D(Picture, Uv + way).r, texture2D(Picture, Uv).g, texture2D(Picture, Uv - way).b);
    vec3 ghost = texture2D(Picture, Uv + way.yx * 2.4).rgb;
    own = mix(own, max(own, ghost), .45 * Strength);
    gl_FragColor = vec4(mix(own, own * vec3(1.05, .88, 1.15), Strength), 1.);
}
