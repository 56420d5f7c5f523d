namespace Framework.Extensions;

/// <summary>
/// Snow on roofs and branches, and icicles. They grow in size. Their sprites are drawn sliced or tiled, so that they aren't stretched. <see
/// cref="WeatherRoomElementBase"/> explains the parameters of the two methods.
/// </summary>
[Saved]
public class WeatherRoomInAirElement : WeatherRoomElementBase
{
    public WeatherElement[] weatherElements = [];

    private readonly Dictionary<WeatherElement, Tween> _tweens = [];

    protected override void WhenCreated()
    {
        foreach (WeatherElement element in weatherElements ?? [])
        {
            if (element?.spriteRenderer == null) continue;
            element.spriteRenderer.Size = element.minSpriteRendererSize;
            element.spriteRenderer.IsEnabled = false;
        }
    }

    public override void GrowElements(WeatherElementType kind, float progress, bool firstStart)
    {
        foreach (WeatherElement element in ElementsOf(kind))
        {
            Prepare(element, progress, firstStart);
            float delay = Chance.Range(element.randomDelay.X, element.randomDelay.Y);
            float seconds = (1 - progress) * growTime; // for the rest of the way to the full size
            _tweens[element] = element.spriteRenderer.TweenSize(element.maxSpriteRendererSize, seconds, delay);
        }
    }

    public override void ShrinkElements(WeatherElementType kind, float progress, bool firstStart)
    {
        foreach (WeatherElement element in ElementsOf(kind))
        {
            Prepare(element, progress, firstStart);
            SpriteRenderer sprite = element.spriteRenderer;
            _tweens[element] = sprite.TweenSize(element.minSpriteRendererSize, progress * shrinkTime)
                .WhenComplete(() => sprite.IsEnabled = false);
        }
    }

    private IEnumerable<WeatherElement> ElementsOf(WeatherElementType kind) =>
        (weatherElements ?? []).Where(element => element?.spriteRenderer != null && element.weatherType == kind);

    /// <summary>Stops an element from growing or shrinking, and shows it. After a load, it also gets the size for its progress.</summary>
    private void Prepare(WeatherElement element, float progress, bool firstStart)
    {
        _tweens.GetValueOrDefault(element)?.Kill();
        SpriteRenderer sprite = element.spriteRenderer;
        sprite.IsEnabled = true; // also to shrink: the weather may have changed while the child was away
        if (firstStart) sprite.Size = Maths.Lerp(element.minSpriteRendererSize, element.maxSpriteRendererSize, progress);
    }

    /// <summary>One sprite that grows.</summary>
    [Saved]
    public class WeatherElement
    {
        public SpriteRenderer spriteRenderer = null!;
        public WeatherElementType weatherType;

        // In units. An element with the lower size is hidden.
        public Vector2 minSpriteRendererSize;
        public Vector2 maxSpriteRendererSize = new(2, 2);

        public Vector2 randomDelay; // seconds before it grows, by chance between x and y
    }
}
