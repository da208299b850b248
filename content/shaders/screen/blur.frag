// Smeared away from the centre, which stays sharp.
uniform float Strength;
uniform vec2 Centre;

void main()
{
    vec2 step = (Uv - Centre) * (.011 * Strength);
    vec3 sum = vec3(0.);
    for (int i = 0; i < 8; i++) sum += texture2D(Picture, Uv - step * float(i)).rgb;
    gl_FragColor = vec4(sum * .125, 1.);
}
