using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A crane that lowers and lifts people. Its lever has five notches, one for each length of the rope. Each tap moves the lever to the next
/// notch: down to the longest rope, and then up again. A harness on the hook fits itself to the person who is put into it.
/// </summary>
[Saved]
public class CraneRopeHandler : Prop
{
    private const int HIGHEST_NOTCH = 4;
    private const float WINDING_SECONDS = 1.5f;
    private const float SECONDS_BETWEEN_SOUNDS = 1;

    // The size of the harness, compared with that for a grown-up.
    private const float CHILD_SCALE = 0.75f;
    private const float BABY_SCALE = 0.5f;

    private static readonly float[] _ropeScales = [139.5f, 98, 70, 42, 14]; // for each notch, from the longest rope to the shortest

    public Clickable leverClickable = null!;
    public Transform rope = null!; // has its pivot at its upper end
    public Transform hook = null!;
    public Transform ropePos = null!; // the rope's lower end
    public float[] leverRotations = []; // the lever's angle at each notch, in degrees
    public Socket characterSocket = null!; // takes the person
    public Transform harnessTransform = null!;
    public Vector2 harnessDefaultPos; // where the harness hangs while nobody is in it, from the hook
    public AudioClip? audioClip;
    public int position = HIGHEST_NOTCH; // the lever's notch; 0 is the longest rope
    public int direction; // 0: down, 1: up
    public bool canTap = true; // the rope is at rest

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
        Returned += FinishWinding;
        FinishWinding(); // the rope may have been moving when the room was saved

        // The harness may have been saved around somebody who has left it while the child was in another room, or who is still in it.
        ResetHarness();
        FitHarness();
    }

    private void Tap()
    {
        if (!canTap) return;
        MoveLever();
        StartRoutine(IE_Wind());
    }

    private void MoveLever()
    {
        if (position == HIGHEST_NOTCH) direction = 0;
        else if (position == 0) direction = 1;
        position += direction == 0 ? -1 : 1;
        _lever.LocalAngle = leverRotations[position];
        canTap = false;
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
        harnessTransform.LocalScale = character.age switch
        {
            CharacterAge.Teen or CharacterAge.Child => new Vector3(CHILD_SCALE),
            CharacterAge.Baby => new Vector3(BABY_SCALE),
            _ => harnessTransform.LocalScale,
        };
    }

    private void ResetHarness()
    {
        harnessTransform.LocalPosition = harnessDefaultPos.WithZ(0);
        harnessTransform.LocalScale = Vector3.One;
    }
}
