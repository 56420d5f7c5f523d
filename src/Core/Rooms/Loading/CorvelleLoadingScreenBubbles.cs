namespace Framework.UI;

/// <summary>Lets bubbles rise and sway on the sea game's loading screen. They fade together with the screen.</summary>
public class CorvelleLoadingScreenBubbles : Behaviour
{
    private const float GROWTH_RATE = 5; // how fast bubbles approach their full size: this part of what is missing, per second
    private const float SWAY_WIDTH = 5; // pixels to the side in a frame, where the curves have the value 1

    public int bubbleCount = 10;
    public float delay = 0.5f; // seconds after which the last bubble appears, at the latest
    public Vector2 speed = new(5, 10); // the least and the greatest rise, in pixels a frame
    public Vector2 scale; // the least and the greatest size
    public Image bubbleSample = null!;
    public AnimationCurve curve1 = null!; // each bubble sways by a mix of both curves
    public AnimationCurve curve2 = null!;

    private readonly List<Bubble> bubbles = [];
    private Image? alpha; // the screen's picture, whose colour the bubbles take on
    private bool inited; // whether content has set bubbleSample
    private float time; // when the bubbles were created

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
        for (int i = 0; i < bubbleCount; i++) bubbles.Add(NewBubble());
        time = Time.Now;
    }

    protected override void Update(float seconds)
    {
        float age = Time.Now - time;
        float curveTime = age / 2; // the bubbles follow the curves at half speed
        foreach (Bubble bubble in bubbles)
        {
            if (age < bubble.Delay || bubble.Image == null) continue;
            Transform body = bubble.Image.Transform;
            body.LocalScale = new Vector3(Maths.Lerp(body.LocalScale.X, bubble.Scale, seconds * GROWTH_RATE));
            float sway = SWAY_WIDTH * Maths.Lerp(curve1.Evaluate(curveTime), curve2.Evaluate(curveTime), bubble.ShareOfCurve2);
            body.MoveAlongOwnAxes(new Vector3(sway, bubble.Speed, 0));
            if (alpha != null) bubble.Image.Color = alpha.Color;
        }
    }

    private Bubble NewBubble()
    {
        Image image = Clone(bubbleSample, Transform);
        image.Transform.LocalScale = Vector3.Zero;
        return new Bubble(
            image,
            Delay: Chance.Range(0, delay),
            Speed: Chance.Range(speed.X, speed.Y),
            Scale: Chance.Range(scale.X, scale.Y),
            ShareOfCurve2: Chance.Range(0f, 1f));
    }

    private readonly record struct Bubble(Image Image, float Delay, float Speed, float Scale, float ShareOfCurve2);
}
