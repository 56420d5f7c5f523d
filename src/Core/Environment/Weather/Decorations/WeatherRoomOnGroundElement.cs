namespace Framework.Extensions;

/// <summary>Puddles and snow on the ground. They fade in, each in its own time, and fade out again.</summary>
[Saved]
public class WeatherRoomOnGroundElement : WeatherRoomElementBase
{
    public WeatherElement[] weatherElements = [];
    public FlatLightReceiver flatLightReceiver = null!; // lights all of their sprites, and fades them

    protected override void WhenCreated()
    {
        foreach (WeatherElement element in weatherElements ?? [])
        {
            if (element?.spriteRenderer != null) element.spriteRenderer.SetUnlitColor(element.lowestColor);
        }
    }

    public override void GrowElements(WeatherElementType kind, float progress, bool firstStart)
    {
        foreach (WeatherElement element in ElementsOf(kind))
        {
            Prepare(element, progress, firstStart);
            Fade(element, element.PickHighestColor(), (1 - progress) * growTime, delay: PickBetween(element.randomDelay));
        }
    }

    public override void ShrinkElements(WeatherElementType kind, float progress, bool firstStart)
    {
        foreach (WeatherElement element in ElementsOf(kind))
        {
            Prepare(element, progress, firstStart);
            Fade(element, element.lowestColor, progress * shrinkTime, delay: 0);
        }
    }

    private static float PickBetween(Vector2 range) => Chance.Range(range.X, range.Y);

    private IEnumerable<WeatherElement> ElementsOf(WeatherElementType kind) =>
        (weatherElements ?? []).Where(element => element?.spriteRenderer != null && element.weatherType == kind);

    /// <summary>Ends what the element was doing.</summary>
    private void Prepare(WeatherElement element, float progress, bool firstStart)
    {
        SpriteRenderer sprite = element.spriteRenderer;
        flatLightReceiver.OrNone()?.StopFadeOriginalColorCoroutine(sprite);
        sprite.KillTweens();
        if (firstStart) sprite.SetUnlitColor(Color.Lerp(element.lowestColor, element.PickHighestColor(), progress));
    }

    private void Fade(WeatherElement element, Color color, float seconds, float delay)
    {
        if (flatLightReceiver == null) return;
        float duration = seconds * PickBetween(element.randomFadeTimeMultiplier);
        flatLightReceiver.CallFadeOriginalColor(element.spriteRenderer, color, duration, delay: delay);
    }

    /// <summary>One sprite that fades in and out.</summary>
    [Saved]
    public class WeatherElement
    {
        public SpriteRenderer spriteRenderer = null!;
        public WeatherElementType weatherType;
        public Color lowestColor = new(1, 1, 1, 0); // in other weather

        // At its most visible, it has a mix of these two by chance.
        public Color highestColorMin = new(1, 1, 1, 0.9f);
        public Color highestColorMax = Color.White;

        // Each by chance between x and y.
        public Vector2 randomFadeTimeMultiplier = new(1, 1.2f);
        public Vector2 randomDelay = new(0, 5); // seconds before it fades in

        public Color PickHighestColor() => Color.Lerp(highestColorMin, highestColorMax, Chance.Value);
    }
}
