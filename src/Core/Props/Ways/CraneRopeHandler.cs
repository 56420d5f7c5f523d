using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A crane whose lever has five notches: each tap takes it one further, down and up again, and the rope with it. On the hook
/// hangs a harness that fits whoever is put into it.
/// </summary>
[Saved]
public class CraneRopeHandler : Prop
{
    private const int ROPE_IN = 4;
    private const float WINDS_FOR = 1.5f; // seconds
    private const float SOUND_EVERY = 1; // seconds
    // Of a grown-up's.
    private const float CHILD_SIZE = 0.75f;
    private const float BABY_SIZE = 0.5f;

    // By notch, as scales. The last step is the longest.
    private static readonly float[] _ropeLengths = [139.5f, 98, 70, 42, 14];

    public Clickable leverClickable = null!;
    public Transform rope = null!;
    public Transform hook = null!;
    public Transform ropePos = null!; // the rope's end
    public float[] leverRotations = []; // degrees, by notch
    public Socket characterSocket = null!;
    public Transform harnessTransform = null!;
    public Vector2 harnessDefaultPos; // local, while nobody is in it
    public AudioClip? audioClip;
    public int position = ROPE_IN; // the notch
    public int direction; // 0: out, 1: in
    public bool canTap = true; // the rope is at rest

    private Transform leverTransform = null!;
    private AudioController? _sound;
    private Tween? _winding;
    private float endTime;

    protected override void Start()
    {
        _sound = this.AllocateHere(audioClip);
        leverTransform = leverClickable.Transform;
        WhenTapped(leverClickable, Tap);
        WhenReceived(characterSocket, _ => FitHarness());
        WhenRemoved(characterSocket, _ => ResetHarness());
        Returned += ComeToRest;
        ComeToRest(); // it may have been saved while the rope moved
        ResetHarness(); // who was saved in it may have been called elsewhere since
        FitHarness(); // somebody may hang in it from the first
    }

    private void Tap()
    {
        if (!canTap) return;
        SetLeverRotation();
        StartRoutine(IE_Wind());
    }

    private void SetLeverRotation()
    {
        if (position == ROPE_IN) direction = 0;
        else if (position == 0) direction = 1;
        position += direction == 0 ? -1 : 1;
        leverTransform.LocalAngle = leverRotations[position];
        canTap = false;
    }

    private IEnumerator IE_Wind()
    {
        _winding = rope.TweenScale(RopeAt(position), WINDS_FOR).WhenComplete(() => canTap = true);
        endTime = float.NegativeInfinity;
        while (!canTap)
        {
            HangOnRope();
            if (Time.Now - endTime > SOUND_EVERY)
            {
                _sound?.Play(0);
                endTime = Time.Now;
            }
            yield return null;
        }
        HangOnRope();
        _sound?.Stop();
    }

    private void ComeToRest()
    {
        _winding?.Kill();
        position = Math.Clamp(position, 0, ROPE_IN);
        rope.LocalScale = RopeAt(position);
        HangOnRope();
        canTap = true;
    }

    private void HangOnRope() => hook.Y = ropePos.Y;

    private static Vector3 RopeAt(int notch) => new(1, _ropeLengths[notch], 0);

    private void FitHarness()
    {
        if (characterSocket.Elements.FirstOrDefault()?.GetComponent<CharacterBase>() is not { } character) return;
        if (character.socketData.neck.OrNone() is { } neck) harnessTransform.Position = neck.Transform.Position;
        harnessTransform.LocalScale = character.age switch
        {
            CharacterAge.Teen or CharacterAge.Child => new Vector3(CHILD_SIZE),
            CharacterAge.Baby => new Vector3(BABY_SIZE),
            _ => harnessTransform.LocalScale,
        };
    }

    private void ResetHarness()
    {
        harnessTransform.LocalPosition = harnessDefaultPos.WithZ(0);
        harnessTransform.LocalScale = Vector3.One;
    }
}
