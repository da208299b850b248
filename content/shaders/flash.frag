// The whole shape in one colour.
uniform vec4 Tone;
uniform float Strength;

void main()
{
    vec4 own = texture2D(Picture, Uv);
    gl_FragColor = mix(own, vec4(Tone.rgb * own.a, own.a), Strength * Tone.a) * Colour;
}
