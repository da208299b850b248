namespace Yearlight.ContentBuilder.Figures;

/// <summary>The bones of every fighter; a limb's bones follow each other from the body outwards.</summary>
public enum Bone
{
    Root, Hips, Waist, Chest, Neck, Head,
    ArmR, ForeR, HandR, ThighR, ShinR, FootR, ToeR,
    ArmL, ForeL, HandL, ThighL, ShinL, FootL, ToeL,
}
