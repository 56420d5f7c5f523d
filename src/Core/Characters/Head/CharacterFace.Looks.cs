namespace Framework.Extensions;

// What a face is made of, and its colours: hair, lipstick and make-up.
public sealed partial class CharacterFace
{
    public const string ASLEEP = "Asleep"; // the part with the lips of who sleeps

    private const float DYES_IN = 1; // seconds

    public void SetHairColor(Color color, bool alsoEyebrows)
    {
        visualData.hair.OrNone()?.SetColor(color, DYES_IN);
        if (alsoEyebrows) SetColor(visualData.eyebrows, color);
    }

    public void ResetHairColor(bool alsoEyebrows)
    {
        if (visualData.hair.OrNone() is { } hair) hair.SetColor(hair.color, DYES_IN);
        if (alsoEyebrows) SetColor(visualData.eyebrows, visualData.eyebrowsColor);
    }

    /// <summary>Also of the lips that it has in bed.</summary>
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

    /// <summary>Make-up that is not there has the skin's colour, so that it fades towards that and not towards black.</summary>
    public Color ColorProofMakeup(Color color) =>
        Maths.Approximately(color.A, 0) && GetComponentAbove<CharacterBase>(includeInactive: true) is { } wearer
            ? wearer.skinColor.WithAlpha(0)
            : color;

    [Saved]
    public class Emotion
    {
        public CharacterEmotionType type;
        public Sprite? eyebrows;
        public Sprite? mouthInner;
        public Sprite? mouthOuter;
        public AudioClip? audio; // only the save format asks for it: the voice is that of the person's kind
    }

    [Saved]
    public class VisualData
    {
        // Only the save format asks for the last two.
        public Color eyebrowsColor = Color.Gray;
        public Color eyesMakeupColor;
        public Color cheeksMakeupColor;
        public CharacterHair? hair;
        // Only the save format asks for the nose.
        public SpriteRenderer? eyes;
        public SpriteRenderer? eyebrows;
        public SpriteRenderer? nose;
        public SpriteRenderer? eyesMakeup;
        public SpriteRenderer? cheeksMakeup;
        public float eyebrowsPosition; // their local height
        public Transform? mouth; // only the save format asks for it
        public SpriteRenderer? mouthInner;
        public SpriteRenderer? mouthOuter;
        public Color mouthColor = Color.Red;
        public Sprite? eyesOpen;
        public Sprite? eyesClose;
        public Sprite? eyesLaugh;

        public static void ChangeSprite(SpriteRenderer? renderer, Sprite? sprite) => renderer.OrNone()?.Sprite = sprite;
    }
}
