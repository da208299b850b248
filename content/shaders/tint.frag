// Shades move towards a colour; light and dark stay where they are.
uniform vec4 Tone;
uniform float Strength;

void main()
{
    vec4 own = texture2D(Picture, Uv);
    float light = dot(own.rgb, vec3(.3, .59, .11));
    vec3 toned = Tone.rgb * (light * 1.1 + own.a * .12) + max(vec3(0.), own.rgb - own.a * .75);
    gl_FragColor = vec4(mix(own.rgb, min(toned, vec3(own.a)), Strength), own.a) * Colour;
}
