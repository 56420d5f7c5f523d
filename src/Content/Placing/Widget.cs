using LanguageLocalization.Core;

namespace Content;

/// <summary>
/// A part of the interface, such as a menu or a popup, while content builds it. A part that is added later is drawn in front. Positions are
/// <see cref="Board"/> pixels, to the right and down from the pivot. Pictures and texts let touches through, unless they are made
/// <see cref="Touchable"/>.
/// </summary>
public sealed class Widget(RectTransform rect)
{
    private const float BACKDROP_WIDTH = 1950; // pixels, of the pictures that fill the screen

    public RectTransform Rect => rect;

    public GameObject GameObject => rect.GameObject;

    /// <summary>The component that draws this part. Only pictures and covers have one.</summary>
    public Image Image => GameObject.GetRequiredComponent<Image>();

    /// <summary>Makes a canvas that is drawn over the room. It is at least 1024 by 768 pixels large in a window of any shape.</summary>
    public static Widget Overlay(string name, int order)
    {
        Canvas canvas = new GameObject(name).AddComponent<Canvas>();
        canvas.Mode = CanvasMode.Overlay;
        canvas.SortingOrder = order;
        canvas.GameObject.AddComponent<CanvasScaler>();
        return new Widget(canvas.RectTransform);
    }

    /// <summary>Makes a part that is on no canvas yet, for the top of a template.</summary>
    public static Widget Detached(string name) => new(new GameObject(name).AddComponent<RectTransform>());

    /// <summary>Makes the top of a popup's template: a sheet that dims everything behind the popup, and keeps touches from that.</summary>
    public static Widget Dimmed(string name)
    {
        Widget sheet = Detached(name).Stretched();
        sheet.Add<Image>().Color = Palette.Dim;
        return sheet;
    }

    /// <summary>Adds an empty part.</summary>
    public Widget AddPart(string name, float x = 0, float y = 0)
    {
        RectTransform child = new GameObject(name, rect).AddComponent<RectTransform>();
        child.AnchorMax = rect.Pivot;
        child.AnchorMin = rect.Pivot;
        child.AnchoredPosition = new Vector2(x, -y);
        return new Widget(child);
    }

    /// <summary>Adds a picture with its pivot at this position.</summary>
    /// <returns>The new picture.</returns>
    public Widget Put(Picture picture, float x = 0, float y = 0)
    {
        Sprite sprite = picture;
        Widget put = AddPart(sprite.Name, x, y).Sized(sprite.Rect.Width, sprite.Rect.Height);
        put.Rect.Pivot = sprite.Pivot / sprite.Rect.Size;
        Image image = put.Add<Image>();
        image.Sprite = sprite;
        image.TakesHits = false;
        if (sprite.Border != Vector4.Zero) image.Type = ImageType.Sliced;
        return put;
    }

    /// <summary>Adds a sheet of one colour that covers this part, and keeps touches from everything behind the sheet.</summary>
    public Widget AddCover(string name, Color color)
    {
        Widget cover = AddPart(name).Stretched();
        cover.Add<Image>().Color = color;
        return cover;
    }

    /// <summary>Adds a centred text in the player's language. If it is too large for its box, it is written smaller.</summary>
    /// <param name="key">The name of the text in all languages: a constant of <c>Texts</c>.</param>
    public Widget AddText(string key, int size, Color color, float x = 0, float y = 0)
    {
        Widget box = AddPart("Text", x, y);
        Text text = box.AsText(size, color);
        LocalizedText localized = box.Add<LocalizedText>();
        localized.Text = text;
        localized.Key = key;
        return box;
    }

    /// <summary>Makes this part a centred text. If it is too large for the part, it is written smaller.</summary>
    public Text AsText(int size, Color color)
    {
        Text text = Add<Text>();
        text.Color = color;
        text.TakesHits = false;
        text.Settings = new FontSettings { Size = size, MaxSize = size, BestFit = true, Alignment = TextAnchor.MiddleCenter };
        return text;
    }

    public T Add<T>() where T : Component, new() => GameObject.AddComponent<T>();

    /// <summary>Makes this picture take touches. The nearest parent with a component for touches answers them.</summary>
    public Widget Touchable()
    {
        Image.TakesHits = true;
        return this;
    }

    /// <summary>Makes this picture a button, which darkens under a finger.</summary>
    public Button AsButton()
    {
        Button button = Touchable().Add<Button>();
        button.TargetGraphic = Image;
        button.Colors.Disabled = Color.White;
        return button;
    }

    /// <summary>Makes this part turn clockwise while it is shown.</summary>
    public Widget Turning(float secondsPerTurn)
    {
        GameObject.Animate(new AnimationClip("Turning") { Loops = true }
            .Angle(AnimationClip.ITSELF, (0, 0), (secondsPerTurn, -360, Ease.Linear)));
        return this;
    }

    public Widget Named(string name)
    {
        GameObject.Name = name;
        return this;
    }

    public Widget Sized(float width, float height)
    {
        rect.SizeDelta = new Vector2(width, height);
        return this;
    }

    public Widget Scaled(float factor)
    {
        rect.LocalScale = new Vector3(factor, factor, 1);
        return this;
    }

    /// <summary>Keeps this part as large as its parent.</summary>
    public Widget Stretched()
    {
        rect.Stretch();
        return this;
    }

    /// <summary>Makes this part a band across its parent.</summary>
    /// <param name="top">Distance from the parent's upper edge.</param>
    /// <param name="left">Margin to the parent's left edge.</param>
    /// <param name="right">Margin to the parent's right edge.</param>
    public Widget AsBandAcross(float top, float height, float left = 0, float right = 0)
    {
        rect.AnchorMin = Vector2.UnitY;
        rect.AnchorMax = Vector2.One;
        rect.Pivot = new Vector2(0.5f, 1);
        rect.OffsetMin = new Vector2(left, -top - height);
        rect.OffsetMax = new Vector2(-right, -top);
        return this;
    }

    /// <summary>
    /// Makes the position count from another point of the parent: (0, 0) is its lower left corner, (1, 1) its upper right.
    /// </summary>
    public Widget AnchoredAt(float x, float y)
    {
        var point = new Vector2(x, y);
        rect.AnchorMax = point;
        rect.AnchorMin = point;
        return this;
    }

    /// <summary>
    /// Scales this canvas so that its backdrop fills a window of any shape. What is too wide or too high for the window is cut off.
    /// </summary>
    public Widget FilledByBackdrop()
    {
        CanvasScaler scaler = GameObject.GetRequiredComponent<CanvasScaler>();
        scaler.ReferenceSize = new Vector2(BACKDROP_WIDTH, Board.HEIGHT);
        scaler.Match = ScalerMatch.Shrink;
        return this;
    }
}
