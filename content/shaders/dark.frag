// Night falls: colours grow cold and weak.
uniform float Strength;

void main()
{
    vec4 own = texture2D(Picture, Uv);
    float light = dot(own.rgb, vec3(.3, .59, .11));
    vec3 night = vec3(light * .22, light * .2, light * .42);
    gl_FragColor = vec4(mix(own.rgb, night, Strength), own.a) * Colour;
}
