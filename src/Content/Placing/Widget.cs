using LanguageLocalization.Core;

namespace Content;

/// <summary>
/// A part of the interface being laid out. What is put on it later is drawn in front. Positions are <see cref="Board"/>
/// pixels, to the right and down from its pivot. Nothing on it takes a touch unless it is told to.
/// </summary>
public sealed class Widget(RectTransform rect)
{
    private const float WIDEST_BACKDROP = 1950; // pixels

    public RectTransform Rect => rect;

    public GameObject GameObject => rect.GameObject;

    /// <summary>What draws it; it must be a picture or a sheet.</summary>
    public Image Image => GameObject.GetRequiredComponent<Image>();

    /// <summary>A new canvas over all cameras, at least 1024 by 768 whatever the window's shape.</summary>
    public static Widget Overlay(string name, int order)
    {
        Canvas canvas = new GameObject(name).AddComponent<Canvas>();
        canvas.Mode = CanvasMode.Overlay;
        canvas.SortingOrder = order;
        canvas.GameObject.AddComponent<CanvasScaler>();
        return new Widget(canvas.RectTransform);
    }

    /// <summary>A part that is on no canvas yet: the top of a template.</summary>
    public static Widget Loose(string name) => new(new GameObject(name).AddComponent<RectTransform>());

    /// <summary>The top of a popup's template: it dims all behind it, and keeps touches from there.</summary>
    public static Widget Dimmed(string name)
    {
        Widget sheet = Loose(name).Stretched();
        sheet.Add<Image>().Color = Palette.Dim;
        return sheet;
    }

    /// <summary>Adds an empty part.</summary>
    public Widget Part(string name, float x = 0, float y = 0)
    {
        RectTransform child = new GameObject(name, rect).AddComponent<RectTransform>();
        child.AnchorMin = child.AnchorMax = rect.Pivot;
        child.AnchoredPosition = new Vector2(x, -y);
        return new Widget(child);
    }

    /// <summary>Adds a picture with its pivot there, and gives that picture.</summary>
    public Widget Put(Picture picture, float x = 0, float y = 0)
    {
        Sprite sprite = picture;
        Widget put = Part(sprite.Name, x, y).Sized(sprite.Rect.Width, sprite.Rect.Height);
        put.Rect.Pivot = sprite.Pivot / sprite.Rect.Size;
        Image image = put.Add<Image>();
        image.Sprite = sprite;
        image.TakesHits = false;
        if (sprite.Border != Vector4.Zero) image.Type = ImageType.Sliced;
        return put;
    }

    /// <summary>Adds a sheet of one colour that covers this part and keeps touches from all behind it.</summary>
    public Widget Cover(string name, Color color)
    {
        Widget cover = Part(name).Stretched();
        cover.Add<Image>().Color = color;
        return cover;
    }

    /// <summary>Adds a text in the player's language, centred, and as large as its box allows up to that size.</summary>
    public Widget Say(string key, int size, Color color, float x = 0, float y = 0)
    {
        Widget words = Part("Text", x, y);
        Text text = words.Write(size, color);
        LocalizedText localized = words.Add<LocalizedText>();
        localized.Text = text;
        localized.Key = key;
        return words;
    }

    /// <summary>Makes this part a centred text that is as large as its box allows, up to that size.</summary>
    public Text Write(int size, Color color)
    {
        Text text = Add<Text>();
        text.Color = color;
        text.TakesHits = false;
        text.Settings = new FontSettings { Size = size, MaxSize = size, BestFit = true, Alignment = TextAnchor.MiddleCenter };
        return text;
    }

    public T Add<T>() where T : Component, new() => GameObject.AddComponent<T>();

    /// <summary>Makes this picture take touches, which it passes to the nearest part above that answers them.</summary>
    public Widget Touchable()
    {
        Image.TakesHits = true;
        return this;
    }

    /// <summary>Makes this picture a button, which darkens under a finger.</summary>
    public Button Pressable()
    {
        Button button = Touchable().Add<Button>();
        button.TargetGraphic = Image;
        button.Colors.Disabled = Color.White;
        return button;
    }

    /// <summary>It turns clockwise for as long as it is shown.</summary>
    public Widget Turning(float secondsATurn)
    {
        GameObject.Animate(new AnimationClip("Turning") { Loops = true }.Angle("", (0, 0), (secondsATurn, -360, Ease.Linear)));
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

    /// <summary>Makes it as large as its parent, always.</summary>
    public Widget Stretched()
    {
        rect.Stretch();
        return this;
    }

    /// <summary>Hangs it from its parent's upper edge as a band of the parent's width, less the margins.</summary>
    public Widget Across(float top, float height, float left = 0, float right = 0)
    {
        rect.AnchorMin = Vector2.UnitY;
        rect.AnchorMax = Vector2.One;
        rect.Pivot = new Vector2(0.5f, 1);
        rect.OffsetMin = new Vector2(left, -top - height);
        rect.OffsetMax = new Vector2(-right, -top);
        return this;
    }

    /// <summary>Makes its position count from a point of its parent: (0, 0) is lower left, (1, 1) upper right.</summary>
    public Widget From(float x, float y)
    {
        rect.AnchorMin = rect.AnchorMax = new Vector2(x, y);
        return this;
    }

    /// <summary>Scales a canvas so that a backdrop covers any window, which cuts off its sides, or its top and bottom.</summary>
    public Widget FilledByBackdrop()
    {
        CanvasScaler scaler = GameObject.GetRequiredComponent<CanvasScaler>();
        scaler.ReferenceSize = new Vector2(WIDEST_BACKDROP, Board.HEIGHT);
        scaler.Match = ScalerMatch.Shrink;
        return this;
    }
}
