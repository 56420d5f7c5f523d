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

    /// <summary>Gives the hair its own colour again. Dye isn't washed out, because it has changed that colour.</summary>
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

    /// <param name="color">A transparent one makes the make-up invisible.</param>
    public void SetEyesMakeupColor(Color color) => SetColor(visualData.eyesMakeup, ColorProofMakeup(color));

    public void ResetEyesMakeupColor() => SetEyesMakeupColor(Color.Clear);

    /// <inheritdoc cref="SetEyesMakeupColor"/>
    public void SetCheeksMakeupColor(Color color) => SetColor(visualData.cheeksMakeup, ColorProofMakeup(color));

    public void ResetCheeksMakeupColor() => SetCheeksMakeupColor(Color.Clear);

    /// <summary>Washes off all make-up, and gives hair, eyebrows and lips their own colours again.</summary>
    public void ResetFaceColors()
    {
        ResetHairColor(alsoEyebrows: true);
        ResetMouthColor();
        ResetEyesMakeupColor();
        ResetCheeksMakeupColor();
    }

    /// <summary>Gives a part of the face a colour, which darkens in the room's light.</summary>
    public void SetColor(SpriteRenderer? renderer, Color color) => renderer.FlatLightSpriteRendererSetColor(color);

    /// <summary>
    /// Replaces a transparent colour by the skin's colour, made transparent. <see cref="Color.Clear"/> is a transparent black, so make-up
    /// that fades towards it would turn dark on its way.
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
        public AudioClip? audio; // unused, but saved; the voice is in CharacterData
    }

    /// <summary>The parts of a face, with their pictures and their colours without make-up.</summary>
    [Saved]
    public class VisualData
    {
        public Color eyebrowsColor = Color.Gray;
        public Color eyesMakeupColor; // unused, but saved
        public Color cheeksMakeupColor; // unused, but saved
        public CharacterHair? hair;
        public SpriteRenderer? eyes;
        public SpriteRenderer? eyebrows;
        public SpriteRenderer? nose; // unused, but saved
        public SpriteRenderer? eyesMakeup;
        public SpriteRenderer? cheeksMakeup;
        public float eyebrowsPosition; // their height in the face, in units
        public Transform? mouth; // unused, but saved
        public SpriteRenderer? mouthInner; // teeth and tongue
        public SpriteRenderer? mouthOuter; // the lips
        public Color mouthColor = Color.Red; // of the lips
        public Sprite? eyesOpen;
        public Sprite? eyesClose; // closed
        public Sprite? eyesLaugh;

        /// <summary>Changes the picture of a part, if the face has that part.</summary>
        public static void ChangeSprite(SpriteRenderer? renderer, Sprite? sprite) => renderer.OrNone()?.Sprite = sprite;
    }
}
