namespace Framework.Extensions;

/// <summary>
/// The hair of a person, with their beard. It is drawn in layers, which have three shades of one colour. Any of the layers may be missing.
/// Under a hat, the hair is flat.
/// </summary>
[Saved]
public class CharacterHair : Behaviour
{
    /// <summary>How much brighter the shine is than the hair. 1 would be the way from black to white.</summary>
    public const float contrast = 0.15f;

    // The order in which the layers of a head are drawn. The face is between back and beard.
    public const int SORTING_FRONT = 200;
    public const int SORTING_BACK = -200;
    public const int SORTING_SHINE = 201;
    private const int SORTING_FACIAL = 198;
    private const int SORTING_FACIAL_SHINE = 199;

    private const float SHADOW = 1.5f * contrast; // how much darker the back is than the front
    private const float LEAST_SHINE = 0.2f; // if the shine is less than this lighter than the hair, it is made whiter
    private const float WHITENESS = 4; // adds 0.16 to each channel of a shine that isn't lighter than the hair at all

    public Sprite? normalSprite; // the front without a hat
    public Sprite? safeSprite; // the flat front, which fits under a hat
    public SpriteRenderer? front;
    public SpriteRenderer? back;
    public SpriteRenderer? shine;
    public SpriteRenderer? facialHair; // the beard
    public SpriteRenderer? facialShine;
    public OtherRenderer[] otherRenderers = []; // further layers
    public bool firstStart = true; // until originalHairColor is set, which never happens to hair without a front
    public Color color;
    public Color originalHairColor; // the colour before any dye

    public enum ColorMode { Normal, Light, Dark }

    /// <summary>Returns the colour of a layer in hair of a given colour.</summary>
    public static Color Shade(Color color, ColorMode mode) => mode switch
    {
        ColorMode.Normal => color,
        ColorMode.Light => Highlight(color),
        ColorMode.Dark => Brightened(color, -SHADOW),
        _ => Color.Clear,
    };

    protected override void Start()
    {
        front.OrNone()?.SortingOrder = SORTING_FRONT;
        back.OrNone()?.SortingOrder = SORTING_BACK;
        shine.OrNone()?.SortingOrder = SORTING_SHINE;
        facialHair.OrNone()?.SortingOrder = SORTING_FACIAL;
        facialShine.OrNone()?.SortingOrder = SORTING_FACIAL_SHINE;
        if (front != null && firstStart)
        {
            originalHairColor = color;
            firstStart = false;
        }
    }

    public Color GetColor() => color;

    /// <summary>Dyes the hair and the beard.</summary>
    /// <param name="duration">Not used: the colour is there at once.</param>
    public void SetColor(Color color, float duration)
    {
        this.color = color;
        Paint(front, ColorMode.Normal);
        Paint(back, ColorMode.Dark);
        Paint(shine, ColorMode.Light);
        Paint(facialHair, ColorMode.Normal);
        Paint(facialShine, ColorMode.Light);
        foreach (OtherRenderer other in otherRenderers ?? []) Paint(other.renderer, other.colorMode);

        void Paint(SpriteRenderer? layer, ColorMode mode) => SetColor(layer, Shade(color, mode), duration);
    }

    /// <summary>Gives one layer a colour.</summary>
    /// <param name="duration">Not used: the colour is there at once.</param>
    public void SetColor(SpriteRenderer? renderer, Color color, float duration)
    {
        if (renderer == null) return;
        renderer.KillTweens();
        renderer.FlatLightSpriteRendererSetColor(color);
    }

    /// <summary>Washes out all dye.</summary>
    public void ResetColor() => SetColor(originalHairColor, duration: 0);

    /// <summary>Replaces this hair by the next hairstyle of a choice, in the same colour.</summary>
    /// <param name="styles">An object with at least one hairstyle below it. If this hair is none of them, the first one is next.</param>
    public void ChangeStyle(GameObject styles)
    {
        if (GetComponentAbove<CharacterController>() is not { } person || person.FindOwn<CharacterHair>() != this) return;
        List<CharacterHair> choice = styles.GetComponentsBelow<CharacterHair>(includeInactive: true);
        int current = choice.FindIndex(style => style.normalSprite == normalSprite); // -1 if this hair is none of them
        CharacterHair next = choice[(current + 1) % choice.Count];
        Hairdresser.Restyle(person, next, Transform.LocalXY, keepsColor: true);
    }

    /// <summary>Hides the beard, which nothing shows again. Somebody without a beard gets the next hairstyle instead.</summary>
    /// <param name="styles">An object that has the hairstyles below it.</param>
    public void Shave(GameObject styles)
    {
        if (facialHair is { IsActiveAndEnabled: true }) SetSafeFacial(true);
        else ChangeStyle(styles);
    }

    /// <summary>Presses the hair flat, so that it fits under a hat, or gives it its full shape again.</summary>
    public void SetSafeHair(bool isFlat)
    {
        front.OrNone()?.Sprite = isFlat ? safeSprite : normalSprite;
        back.OrNone()?.GameObject.IsActiveSelf = !isFlat;
        shine.OrNone()?.GameObject.IsActiveSelf = !isFlat;
    }

    /// <summary>Hides or shows the beard.</summary>
    public void SetSafeFacial(bool isHidden)
    {
        facialHair.OrNone()?.GameObject.IsActiveSelf = !isHidden;
        facialShine.OrNone()?.GameObject.IsActiveSelf = !isHidden;
    }

    /// <summary>Presses the hair flat and hides the beard, or undoes both.</summary>
    public void SetSafeHairAndFacial(bool safe)
    {
        SetSafeHair(isFlat: safe);
        SetSafeFacial(isHidden: safe);
    }

    /// <summary>Returns the colour of the shine. If it would hardly differ from the hair, some white is added.</summary>
    private static Color Highlight(Color color)
    {
        Color light = Brightened(color, contrast);
        float missing = LEAST_SHINE - (Lightness(light) - Lightness(color));
        if (missing <= 0) return light;
        float whiteness = WHITENESS * missing * missing; // hardly any if little is missing, so that similar colours of hair shine alike
        return light + Color.White * whiteness;
    }

    /// <summary>Makes a colour brighter or darker, and keeps its hue and its saturation.</summary>
    /// <param name="step">Is added to the brightest channel. The others change in proportion.</param>
    private static Color Brightened(Color color, float step)
    {
        float brightest = MathF.Max(color.R, MathF.Max(color.G, color.B));
        Color full = brightest > 0 ? color / brightest : Color.White;
        return (full * (brightest + step)).WithAlpha(1);
    }

    /// <summary>Returns how light a colour seems to the eye, from 0 to 1.</summary>
    private static float Lightness(Color color) => Vector4.Dot(color.Clamp().ToVector(), new Vector4(0.299f, 0.587f, 0.114f, 0));

    /// <summary>A further layer of the hair.</summary>
    [Saved]
    public struct OtherRenderer
    {
        public SpriteRenderer? renderer;
        public ColorMode colorMode;
    }
}
