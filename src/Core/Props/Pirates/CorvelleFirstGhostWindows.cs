using Framework.Actions;

namespace Framework.Custom;

/// <summary>A row of windows. Out of the one that is opened a flock of little ghosts shoots up, wobbling, and is gone.</summary>
public class CorvelleFirstGhostWindows : Prop
{
    private const float GROWS_FOR = 0.5f; // seconds
    private const float COOLS_DOWN_IN = 10; // seconds

    // Units a frame.
    public float launchForce = 10;
    public float randomLaunchForce = 2;
    public float forceDamping = 0.1f; // of that, each second
    public float ceiling = 9; // where they are put away
    public Vector2 risingForce = new(0.01f, 0.04f);
    public Vector2 noiseForce = new(0.1f, 0.4f);
    public Vector2 noiseFrequency = new(2, 3);
    public AudioClip? sound;
    public List<ActionGameObjectAnimator> windows = [];
    // At least as many ghosts as launchers.
    public List<Transform> ghosts = [];
    public List<Transform> launchers = [];
    public Transform launcherParent = null!;
    public bool onCoolDown;

    private AudioController? soundAc;

    protected override void Start()
    {
        soundAc = this.AllocateHere(sound);
        foreach (ActionGameObjectAnimator window in windows)
        {
            window.OnAnimationExecute += GoAnimator_OnAnimationExecute;
            WhenGone(() => window?.OnAnimationExecute -= GoAnimator_OnAnimationExecute);
        }
        ghosts.ForEach(PutAway);
    }

    public void ResetCoolDown() => onCoolDown = false;

    private void GoAnimator_OnAnimationExecute(object sender, int index, int length)
    {
        if (onCoolDown) return;
        onCoolDown = true;
        CallLater(nameof(ResetCoolDown), COOLS_DOWN_IN);

        StopAllRoutines(); // whoever is still on the way begins anew
        var pool = new List<Transform>(ghosts);
        foreach (Transform launcher in launchers)
        {
            int drawn = Chance.Range(0, pool.Count);
            pool[drawn].SetParent(launcher);
            PutAway(pool[drawn]);
            pool.RemoveAt(drawn);
        }
        launcherParent.LocalPosition = ((Component)sender).Transform.LocalPosition;
        foreach (Transform ghost in ghosts) StartRoutine(Launch(ghost));
    }

    private IEnumerator Launch(Transform ghost)
    {
        Transform launcher = ghost.Parent!;
        soundAc.OrNone()?.Play();
        float speed = launchForce + Chance.Range(-randomLaunchForce, randomLaunchForce);
        var way = new Ascent(speed, forceDamping, Draw(risingForce), Draw(noiseForce), Draw(noiseFrequency));
        ghost.LocalScale = Vector3.Zero;
        ghost.TweenScale(1, GROWS_FOR);

        while (ghost.Y <= ceiling)
        {
            way.Move(ghost, launcher.Up);
            yield return Wait.NextFrame;
        }
        PutAway(ghost);
    }

    private static float Draw(Vector2 range) => Chance.Range(range.X, range.Y);

    private static void PutAway(Transform ghost)
    {
        ghost.LocalPosition = Vector3.Zero;
        ghost.LocalScale = Vector3.Zero;
    }
}
