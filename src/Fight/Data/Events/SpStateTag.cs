namespace Yearlight.Data.Events;

/// <summary>Tells special states apart.</summary>
public enum SpStateTag
{
    ANY = 0,
    DEFAULT = 1,
    TAG_1 = 2,
    TAG_2 = 3,
    TAG_3 = 4,
    TAG_4 = 5,
    TAG_5 = 6,
    TAG_6 = 7,
    TAG_7 = 8,
    TAG_8 = 9,
    TAG_9 = 10,
    TAG_10 = 11,
}
