uniform float Strength;

void main()
{
    vec3 own = texture2D(Picture, Uv).rgb;
    gl_FragColor = vec4(mix(own, 1. - own, Strength), 1.);
}
