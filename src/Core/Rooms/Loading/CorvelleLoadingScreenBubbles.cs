namespace Framework.UI;

/// <summary>Lets bubbles rise and sway on the sea game's loading screen. They fade together with the screen.</summary>
public class CorvelleLoadingScreenBubbles : Behaviour
{
    private const float GROWTH_RATE = 5; // bubbles approach their full size at this rate a second, ever more slowly
    private const float SWAY_SPEED = 5; // pixels to the side in a frame, where the curves have the value 1

    public int bubbleCount = 10;
    public float delay = 0.5f; // each bubble appears at a random time within so many seconds
    public Vector2 speed = new(5, 10); // X is the slowest rise and Y the fastest, in pixels a frame
    public Vector2 scale; // X is the smallest size and Y the largest, where 1 is the size of bubbleSample
    public Image bubbleSample = null!;

    // Each bubble sways by a mix of both curves: to the right where they are above 0, and to the left where they are below.
    public AnimationCurve curve1 = null!;
    public AnimationCurve curve2 = null!;

    private readonly List<Bubble> _bubbles = [];
    private Image? _screen; // the screen's picture, whose colour the bubbles take on
    private bool _isSetUp; // whether content has set bubbleSample
    private float _startTime; // when the bubbles were created

    protected override void WhenCreated()
    {
        _isSetUp = bubbleSample != null;
        if (_isSetUp) _screen = GetComponentAbove<Image>();
        else Debug.LogError("LoadingScreen not set up properly!", this);
    }

    protected override void WhenEnabled()
    {
        if (!_isSetUp) return;
        foreach (Bubble old in _bubbles) Destroy(old.Image.OrNone()?.GameObject);
        _bubbles.Clear();
        for (int i = 0; i < bubbleCount; i++) _bubbles.Add(NewBubble());
        _startTime = Time.Now;
    }

    protected override void Update(float seconds)
    {
        float age = Time.Now - _startTime;
        float curveTime = age / 2; // the bubbles follow the curves at half speed
        foreach (Bubble bubble in _bubbles)
        {
            if (age < bubble.Delay || bubble.Image == null) continue;
            Transform body = bubble.Image.Transform;
            body.LocalScale = new Vector3(Maths.Lerp(body.LocalScale.X, bubble.Scale, seconds * GROWTH_RATE));
            float sway = SWAY_SPEED * Maths.Lerp(curve1.Evaluate(curveTime), curve2.Evaluate(curveTime), bubble.ShareOfCurve2);
            body.MoveAlongOwnAxes(new Vector3(sway, bubble.Speed, 0));
            if (_screen != null) bubble.Image.Color = _screen.Color;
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
