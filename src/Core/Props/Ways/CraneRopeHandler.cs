using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A crane that lowers and lifts people. Its lever has five notches, one for each length of the rope. Each tap moves the lever to the next
/// notch: down to the longest rope, and then up again. A harness on the hook fits itself to the person who is put into it.
/// </summary>
[Saved]
public class CraneRopeHandler : Prop
{
    private const int HIGHEST_NOTCH = 4; // the shortest rope
    private const float WINDING_SECONDS = 1.5f;
    private const float SECONDS_BETWEEN_SOUNDS = 1;

    // The values of "direction".
    private const int DOWN = 0;
    private const int UP = 1;

    // The size of the harness, compared with that for a grown-up.
    private const float CHILD_SCALE = 0.75f;
    private const float BABY_SCALE = 0.5f;

    // How much the rope's picture is stretched at each notch, from the longest rope to the shortest.
    private static readonly float[] _ropeScales = [139.5f, 98, 70, 42, 14];

    public Clickable leverClickable = null!;
    public Transform rope = null!; // has its pivot at its upper end
    public Transform hook = null!;
    public Transform ropePos = null!; // the rope's lower end
    public float[] leverRotations = []; // the lever's angle at each of the five notches, in degrees
    public Socket characterSocket = null!; // takes the person
    public Transform harnessTransform = null!;
    public Vector2 harnessDefaultPos; // where the harness hangs while nobody is in it, from the hook
    public AudioClip? audioClip;
    public int position = HIGHEST_NOTCH; // the lever's notch; 0 is the longest rope
    public int direction; // in which the lever moved last: 0 for down, 1 for up
    public bool canTap = true; // false while the rope winds

    private Transform _lever = null!;
    private AudioController? _sound;
    private Tween? _winding;

    protected override void Start()
    {
        _sound = this.AllocateHere(audioClip);
        _lever = leverClickable.Transform;
        WhenTapped(leverClickable, Tap);
        WhenReceived(characterSocket, _ => FitHarness());
        WhenRemoved(characterSocket, _ => ResetHarness());

        // The rope may have been winding when the crane was switched off, or when the room was saved.
        Returned += FinishWinding;
        FinishWinding();

        // The harness may have been saved around somebody who has left it while the child was in another room, or who is still in it.
        ResetHarness();
        FitHarness();
    }

    private void Tap()
    {
        if (!canTap) return;
        canTap = false;
        MoveLever();
        StartRoutine(IE_Wind());
    }

    private void MoveLever()
    {
        if (position == HIGHEST_NOTCH) direction = DOWN;
        else if (position == 0) direction = UP;
        position += direction == DOWN ? -1 : 1;
        _lever.LocalAngle = leverRotations[position];
    }

    private IEnumerator IE_Wind()
    {
        _winding = rope.TweenScale(RopeScaleAt(position), WINDING_SECONDS).WhenComplete(() => canTap = true);
        float lastSoundTime = float.NegativeInfinity;
        while (!canTap)
        {
            HangHookOnRope();
            if (Time.Now - lastSoundTime > SECONDS_BETWEEN_SOUNDS)
            {
                _sound?.Play(0);
                lastSoundTime = Time.Now;
            }
            yield return null;
        }
        HangHookOnRope();
        _sound?.Stop();
    }

    private void FinishWinding()
    {
        _winding?.Kill();
        position = Math.Clamp(position, 0, HIGHEST_NOTCH);
        rope.LocalScale = RopeScaleAt(position);
        HangHookOnRope();
        canTap = true;
    }

    private void HangHookOnRope() => hook.Y = ropePos.Y;

    private static Vector3 RopeScaleAt(int notch) => new(1, _ropeScales[notch], 0);

    private void FitHarness()
    {
        if (characterSocket.Elements.FirstOrDefault()?.GetComponent<CharacterBase>() is not { } character) return;
        if (character.socketData.neck.OrNone() is { } neck) harnessTransform.Position = neck.Transform.Position;
        harnessTransform.LocalScale = new Vector3(HarnessScaleFor(character.age));
    }

    private static float HarnessScaleFor(CharacterAge age) => age switch
    {
        CharacterAge.Teen or CharacterAge.Child => CHILD_SCALE,
        CharacterAge.Baby => BABY_SCALE,
        _ => 1,
    };

    private void ResetHarness()
    {
        harnessTransform.LocalPosition = harnessDefaultPos.WithZ(0);
        harnessTransform.LocalScale = Vector3.One;
    }
}
