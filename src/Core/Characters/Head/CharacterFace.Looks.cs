namespace Framework.Extensions;

// The parts of a face, and their colours: hair dye, lipstick and make-up.
public sealed partial class CharacterFace
{
    public const string ASLEEP = "Asleep"; // the name of the object that shows the lips while the person sleeps

    public void SetHairColor(Color color, bool alsoEyebrows)
    {
        visualData.hair.OrNone()?.SetColor(color, duration: 0);
        if (alsoEyebrows) SetColor(visualData.eyebrows, color);
    }

    /// <summary>Undoes what has tinted the hair for a while. Dye stays, because it has changed the hair's own colour.</summary>
    public void ResetHairColor(bool alsoEyebrows)
    {
        if (visualData.hair.OrNone() is { } hair) hair.SetColor(hair.color, duration: 0);
        if (alsoEyebrows) SetColor(visualData.eyebrows, visualData.eyebrowsColor);
    }

    /// <summary>Paints the lips, also those that are shown while the person sleeps.</summary>
    public void SetMouthColor(Color color)
    {
        SetColor(visualData.mouthOuter, color);
        SetColor(Transform.FindChild(ASLEEP)?.GetComponent<SpriteRenderer>(), color);
    }

    public void ResetMouthColor() => SetMouthColor(visualData.mouthColor);

    public void SetEyesMakeupColor(Color color) => SetColor(visualData.eyesMakeup, ColorProofMakeup(color));

    public void ResetEyesMakeupColor() => SetEyesMakeupColor(Color.Clear);

    public void SetCheeksMakeupColor(Color color) => SetColor(visualData.cheeksMakeup, ColorProofMakeup(color));

    public void ResetCheeksMakeupColor() => SetCheeksMakeupColor(Color.Clear);

    public void ResetFaceColors()
    {
        ResetHairColor(alsoEyebrows: true);
        ResetMouthColor();
        ResetEyesMakeupColor();
        ResetCheeksMakeupColor();
    }

    public void SetColor(SpriteRenderer? renderer, Color color) => renderer.FlatLightSpriteRendererSetColor(color);

    /// <summary>
    /// Replaces a transparent colour by the transparent colour of the skin. Make-up that fades away would turn dark on its way otherwise.
    /// </summary>
    public Color ColorProofMakeup(Color color)
    {
        bool isTransparent = Maths.Approximately(color.A, 0);
        if (!isTransparent || GetComponentAbove<CharacterBase>(includeInactive: true) is not { } wearer) return color;
        return wearer.skinColor.WithAlpha(0);
    }

    /// <summary>How a face looks in one mood. The eyes depend on the mood too, but are chosen in ChangeEyes.</summary>
    [Saved]
    public class Emotion
    {
        public CharacterEmotionType type;
        public Sprite? eyebrows;
        public Sprite? mouthInner;
        public Sprite? mouthOuter;
        public AudioClip? audio; // only the save format asks for it; the voice is in CharacterData
    }

    /// <summary>The parts of a face, with their pictures and their colours without make-up.</summary>
    [Saved]
    public class VisualData
    {
        public Color eyebrowsColor = Color.Gray;
        public Color eyesMakeupColor; // only the save format asks for it
        public Color cheeksMakeupColor; // only the save format asks for it
        public CharacterHair? hair;
        public SpriteRenderer? eyes;
        public SpriteRenderer? eyebrows;
        public SpriteRenderer? nose; // only the save format asks for it
        public SpriteRenderer? eyesMakeup;
        public SpriteRenderer? cheeksMakeup;
        public float eyebrowsPosition; // their height in the face, in units
        public Transform? mouth; // only the save format asks for it
        public SpriteRenderer? mouthInner; // teeth and tongue
        public SpriteRenderer? mouthOuter; // the lips
        public Color mouthColor = Color.Red; // of the lips
        public Sprite? eyesOpen;
        public Sprite? eyesClose;
        public Sprite? eyesLaugh;

        public static void ChangeSprite(SpriteRenderer? renderer, Sprite? sprite) => renderer.OrNone()?.Sprite = sprite;
    }
}
