namespace Framework.Extensions;

/// <summary>
/// Puddles and snow on the ground. They fade in, each in its own time, and fade out again. <see cref="WeatherRoomElementBase"/> explains
/// the parameters of the two methods.
/// </summary>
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
            float seconds = (1 - progress) * growTime; // for the rest of the way to the full colour
            Fade(element, element.PickHighestColor(), seconds, delay: PickBetween(element.randomDelay));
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

    /// <summary>Stops an element from fading. After a load, it also gets the colour for its progress.</summary>
    private void Prepare(WeatherElement element, float progress, bool firstStart)
    {
        SpriteRenderer sprite = element.spriteRenderer;
        flatLightReceiver.OrNone()?.StopFadeOriginalColorCoroutine(sprite);
        sprite.KillTweens();
        if (firstStart) sprite.SetUnlitColor(Color.Lerp(element.lowestColor, element.PickHighestColor(), progress));
    }

    /// <param name="seconds">Each element takes a bit longer than this, by chance.</param>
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

        // The full colour is a random mix of these two.
        public Color highestColorMin = new(1, 1, 1, 0.9f);
        public Color highestColorMax = Color.White;

        // For both, a random number between x and y is used.
        public Vector2 randomFadeTimeMultiplier = new(1, 1.2f);
        public Vector2 randomDelay = new(0, 5); // seconds before it fades in

        public Color PickHighestColor() => Color.Lerp(highestColorMin, highestColorMax, Chance.Value);
    }
}
