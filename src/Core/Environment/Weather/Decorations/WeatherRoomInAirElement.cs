namespace Framework.Extensions;

/// <summary>Snow caps and icicles that grow in size; their sprites are drawn sliced or tiled.</summary>
[Saved]
public class WeatherRoomInAirElement : WeatherRoomElementBase
{
    public WeatherElement[] weatherElements = [];

    private readonly Dictionary<WeatherElement, Tween> _tweens = [];

    private IEnumerable<WeatherElement> Elements => (weatherElements ?? []).Where(element => element?.spriteRenderer != null);

    protected override void WhenCreated()
    {
        foreach (WeatherElement element in Elements)
        {
            element.spriteRenderer.Size = element.minSpriteRendererSize;
            element.spriteRenderer.IsEnabled = false;
        }
    }

    public override void GrowElements(WeatherElementType kind, float progress, bool firstStart)
    {
        foreach (WeatherElement element in Elements.Where(element => element.weatherType == kind))
        {
            SpriteRenderer sprite = Prepare(element, progress, firstStart);
            float delay = Chance.Range(element.randomDelay.X, element.randomDelay.Y);
            _tweens[element] = sprite.TweenSize(element.maxSpriteRendererSize, (1 - progress) * growTime, delay);
        }
    }

    public override void ShrinkElements(WeatherElementType kind, float progress, bool firstStart)
    {
        foreach (WeatherElement element in Elements.Where(element => element.weatherType == kind))
        {
            SpriteRenderer sprite = Prepare(element, progress, firstStart);
            _tweens[element] = sprite.TweenSize(element.minSpriteRendererSize, progress * shrinkTime)
                .WhenComplete(() => sprite.IsEnabled = false);
        }
    }

    // Ends only this element's tween: what the rain left goes on shrinking while the snow grows.
    private SpriteRenderer Prepare(WeatherElement element, float progress, bool firstStart)
    {
        _tweens.GetValueOrDefault(element)?.Kill();
        element.spriteRenderer.IsEnabled = true; // also to melt, if the weather changed while the child was away
        if (firstStart)
            element.spriteRenderer.Size = Maths.Lerp(element.minSpriteRendererSize, element.maxSpriteRendererSize, progress);
        return element.spriteRenderer;
    }

    [Saved]
    public class WeatherElement
    {
        public SpriteRenderer spriteRenderer = null!;
        public WeatherElementType weatherType;
        public Vector2 minSpriteRendererSize;
        public Vector2 maxSpriteRendererSize = new(2, 2);
        public Vector2 randomDelay; // seconds, from … to, before it grows
    }
}
