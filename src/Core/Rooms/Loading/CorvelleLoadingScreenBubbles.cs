namespace Framework.UI;

/// <summary>Bubbles that sway up the sea's loading screen, and fade with it.</summary>
public class CorvelleLoadingScreenBubbles : Behaviour
{
    // Times what is missing, a second; times the curves' values.
    private const float GROWTH = 5;
    private const float SWAY = 5;

    public int bubbleCount = 10;
    public float delay = 0.5f; // the last one starts so many seconds late
    public Vector2 speed = new(5, 10); // least and greatest rise a frame
    public Vector2 scale; // least and greatest size
    public Image bubbleSample = null!;
    // Each bubble sways by a mix of the two.
    public AnimationCurve curve1 = null!;
    public AnimationCurve curve2 = null!;

    private readonly List<Bubble> bubbles = [];
    private Image? alpha;
    private bool inited;
    private float time;

    protected override void WhenCreated()
    {
        inited = bubbleSample != null;
        if (inited) alpha = GetComponentAbove<Image>();
        else Debug.LogError("LoadingScreen not set up properly!", this);
    }

    protected override void WhenEnabled()
    {
        if (!inited) return;
        foreach (Bubble old in bubbles) Destroy(old.Image.OrNone()?.GameObject);
        bubbles.Clear();
        for (int i = 0; i < bubbleCount; i++) bubbles.Add(Blow());
        time = Time.Now;
    }

    protected override void Update(float seconds)
    {
        float delta = Time.Now - time;
        float delta2 = delta / 2;
        foreach (Bubble bubble in bubbles)
        {
            if (delta < bubble.Delay || bubble.Image == null) continue;
            Transform place = bubble.Image.Transform;
            place.LocalScale = new Vector3(Maths.Lerp(place.LocalScale.X, bubble.Scale, seconds * GROWTH));
            float evaluation = SWAY * Maths.Lerp(curve1.Evaluate(delta2), curve2.Evaluate(delta2), bubble.Influence);
            place.MoveAlongOwnAxes(new Vector3(evaluation, bubble.Speed, 0));
            if (alpha != null) bubble.Image.Color = alpha.Color;
        }
    }

    private Bubble Blow()
    {
        Image image = Clone(bubbleSample, Transform);
        image.Transform.LocalScale = Vector3.Zero;
        return new Bubble(
            image, Chance.Range(0, delay), Chance.Range(speed.X, speed.Y), Chance.Range(scale.X, scale.Y), Chance.Range(0f, 1f));
    }

    private readonly record struct Bubble(Image Image, float Delay, float Speed, float Scale, float Influence);
}
