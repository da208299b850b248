// Lines of speed race towards the centre.
uniform float Strength;
uniform vec2 Centre;

void main()
{
    vec2 away = (Uv - Centre) * vec2(Pixel.z / Pixel.w, 1.);
    float far = length(away), ray = floor(atan(away.y, away.x) * 27.);
    float chance = fract(sin(ray * 12.9 + floor(Time * 15.) * 3.7) * 43758.5);
    float line = step(.72, chance) * smoothstep(.35 + chance * .3, 1.05, far);
    vec3 own = texture2D(Picture, Uv - (Uv - Centre) * .03 * Strength).rgb;
    own = mix(own, own * own * 1.25 + .03, .5 * Strength);
    gl_FragColor = vec4(mix(own, vec3(1., .97, .88), line * .8 * Strength), 1.);
}
