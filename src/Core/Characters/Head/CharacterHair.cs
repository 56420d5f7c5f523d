namespace Framework.Extensions;

/// <summary>Hair in three shades of one colour, which lies flat under a hat. Any of its layers may be missing.</summary>
[Saved]
public class CharacterHair : Behaviour
{
    public const float contrast = 0.15f;
    public const int SORTING_FRONT = 200;
    public const int SORTING_BACK = -200;
    public const int SORTING_SHINE = 201;
    private const int SORTING_FACIAL = 198;
    private const int SORTING_FACIAL_SHINE = 199;
    private const float SHADOW = 1.5f * contrast;
    private const float LEAST_SHINE = 0.2f;
    private const float DYES_IN = 1;

    // Of the front.
    public Sprite? normalSprite;
    public Sprite? safeSprite;
    public SpriteRenderer? front;
    public SpriteRenderer? back;
    public SpriteRenderer? shine;
    public SpriteRenderer? facialHair;
    public SpriteRenderer? facialShine;
    public OtherRenderer[] otherRenderers = [];
    public bool firstStart = true;
    public Color color;
    public Color originalHairColor;

    public enum ColorMode { Normal, Light, Dark }

    /// <summary>The colour that a layer has in hair of that colour.</summary>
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

    /// <param name="duration">Unused: the colour is there at once.</param>
    public void SetColor(Color color, float duration)
    {
        this.color = color;
        SetColor(front, color, duration);
        SetColor(back, Shade(color, ColorMode.Dark), duration);
        SetColor(shine, Shade(color, ColorMode.Light), duration);
        SetColor(facialHair, color, duration);
        SetColor(facialShine, Shade(color, ColorMode.Light), duration);
        foreach (OtherRenderer other in otherRenderers ?? []) SetColor(other.renderer, Shade(color, other.colorMode), duration);
    }

    public void SetColor(SpriteRenderer? renderer, Color color, float duration)
    {
        if (renderer == null) return;
        renderer.KillTweens();
        renderer.FlatLightSpriteRendererSetColor(color);
    }

    /// <summary>Back to the first colour that it ever had.</summary>
    public void ResetColor() => SetColor(originalHairColor, DYES_IN);

    /// <summary>Its wearer gets another style in its colour: of those below that template the next, or the first if it is none.</summary>
    public void ChangeStyle(GameObject styles)
    {
        if (GetComponentAbove<CharacterController>() is not { } person || person.FindOwn<CharacterHair>() != this) return;
        List<CharacterHair> choice = styles.GetComponentsBelow<CharacterHair>(includeInactive: true);
        int worn = choice.FindIndex(style => style.normalSprite == normalSprite);
        Hairdresser.Restyle(person, choice[(worn + 1) % choice.Count], Transform.LocalXY, keepsColor: true);
    }

    /// <summary>The beard is off for good; whoever has none gets the next of those styles.</summary>
    public void Shave(GameObject styles)
    {
        if (facialHair is { IsActiveAndEnabled: true }) SetSafeFacial(true);
        else ChangeStyle(styles);
    }

    public void SetSafeHair(bool safe)
    {
        front.OrNone()?.Sprite = safe ? safeSprite : normalSprite;
        back.OrNone()?.GameObject.IsActiveSelf = !safe;
        shine.OrNone()?.GameObject.IsActiveSelf = !safe;
    }

    public void SetSafeFacial(bool safe)
    {
        facialHair.OrNone()?.GameObject.IsActiveSelf = !safe;
        facialShine.OrNone()?.GameObject.IsActiveSelf = !safe;
    }

    public void SetSafeHairAndFacial(bool safe)
    {
        SetSafeHair(safe);
        SetSafeFacial(safe);
    }

    private static Color Highlight(Color color)
    {
        Color light = Brightened(color, contrast);
        float lacking = LEAST_SHINE - (Luma(light) - Luma(color));
        return lacking > 0 ? light + Color.White * (4 * lacking * lacking) : light;
    }

    // Hue and saturation stay, which scales the three channels alike.
    private static Color Brightened(Color color, float step)
    {
        float value = MathF.Max(color.R, MathF.Max(color.G, color.B));
        return ((value > 0 ? color / value : Color.White) * (value + step)).WithAlpha(1);
    }

    private static float Luma(Color color) => Vector4.Dot(color.Clamp().ToVector(), new Vector4(0.299f, 0.587f, 0.114f, 0));

    [Saved]
    public struct OtherRenderer
    {
        public SpriteRenderer? renderer;
        public ColorMode colorMode;
    }
}
