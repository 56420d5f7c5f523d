namespace Framework.Extensions;

/// <summary>Puddles and patches of snow that fade in, each in its own time.</summary>
[Saved]
public class WeatherRoomOnGroundElement : WeatherRoomElementBase
{
    public WeatherElement[] weatherElements = [];
    public FlatLightReceiver flatLightReceiver = null!; // the one that lights all of their sprites

    private IEnumerable<WeatherElement> Elements => (weatherElements ?? []).Where(element => element?.spriteRenderer != null);

    protected override void WhenCreated()
    {
        foreach (WeatherElement element in Elements) element.spriteRenderer.SetUnlitColor(element.lowestColor);
    }

    public override void GrowElements(WeatherElementType kind, float progress, bool firstStart)
    {
        foreach (WeatherElement element in Elements.Where(element => element.weatherType == kind))
        {
            Prepare(element, progress, firstStart);
            Fade(element, element.PickHighestColor(), (1 - progress) * growTime, Pick(element.randomDelay));
        }
    }

    public override void ShrinkElements(WeatherElementType kind, float progress, bool firstStart)
    {
        foreach (WeatherElement element in Elements.Where(element => element.weatherType == kind))
        {
            Prepare(element, progress, firstStart);
            Fade(element, element.lowestColor, progress * shrinkTime, delay: 0);
        }
    }

    private static float Pick(Vector2 range) => Chance.Range(range.X, range.Y);

    private void Prepare(WeatherElement element, float progress, bool firstStart)
    {
        flatLightReceiver.OrNone()?.StopFadeOriginalColorCoroutine(element.spriteRenderer);
        element.spriteRenderer.KillTweens();
        if (firstStart)
            element.spriteRenderer.SetUnlitColor(Color.Lerp(element.lowestColor, element.PickHighestColor(), progress));
    }

    private void Fade(WeatherElement element, Color to, float seconds, float delay) => flatLightReceiver.OrNone()?
        .CallFadeOriginalColor(element.spriteRenderer, to, seconds * Pick(element.randomFadeTimeMultiplier), delay: delay);

    [Saved]
    public class WeatherElement
    {
        public SpriteRenderer spriteRenderer = null!;
        public WeatherElementType weatherType;
        public Color lowestColor = new(1, 1, 1, 0);
        public Color highestColorMin = new(1, 1, 1, 0.9f);
        public Color highestColorMax = Color.White;
        // Each from … to.
        public Vector2 randomFadeTimeMultiplier = new(1, 1.2f);
        public Vector2 randomDelay = new(0, 5);

        public Color PickHighestColor() => Color.Lerp(highestColorMin, highestColorMax, Chance.Value);
    }
}
