// A figure that melts away before its picture ends: at both sides, below, and above for what it holds up beside its head.
// Reach and Foot count in heights of the picture, from its middle and from its upper border.
uniform float Reach;
uniform float Foot;

void main()
{
    float aside = abs(Uv.x - .5) * Pixel.z / Pixel.w;
    float above = .01 + .23 * smoothstep(.15, .36, aside);
    float seen = smoothstep(0., above, Uv.y) * (1. - smoothstep(Reach * .68, Reach, aside)) * (1. - smoothstep(Foot * .8, Foot, Uv.y));
    gl_FragColor = texture2D(Picture, Uv) * Colour * seen;
}
