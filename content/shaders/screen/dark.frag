uniform float Strength;
uniform vec2 Centre;

void main()
{
    vec3 own = texture2D(Picture, Uv).rgb;
    vec2 away = (Uv - Centre) * vec2(Pixel.z / Pixel.w, 1.);
    float night = smoothstep(.12, .75, length(away)) * .9 + .08;
    gl_FragColor = vec4(mix(own, own * vec3(.12, .1, .22), night * Strength), 1.);
}
