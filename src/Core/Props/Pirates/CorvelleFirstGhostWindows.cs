using Framework.Actions;

namespace Framework.Custom;

/// <summary>A row of windows. When one is opened, a flock of little ghosts shoots up out of it and vanishes at the ceiling.</summary>
public class CorvelleFirstGhostWindows : Prop
{
    private const float GROW_SECONDS = 0.5f;
    private const float COOL_DOWN_SECONDS = 10;

    // How a ghost flies: see Ascent. All speeds are in units a frame. The default values are much too fast, so content sets its own.
    public float launchForce = 10; // the speed at first
    public float randomLaunchForce = 2; // by how much that speed differs at most
    public float forceDamping = 0.1f; // how much of that speed is lost in a second

    // From each of these ranges, a ghost draws a value of its own.
    public Vector2 risingForce = new(0.01f, 0.04f); // the speed at which a ghost rises by itself after a second
    public Vector2 noiseForce = new(0.1f, 0.4f); // the range of its steps to the side
    public Vector2 noiseFrequency = new(2, 3); // how quickly these steps change

    public float ceiling = 9; // the height at which a ghost vanishes, in units
    public AudioClip? sound;
    public List<ActionGameObjectAnimator> windows = [];
    public List<Transform> ghosts = []; // as many as launchers
    public List<Transform> launchers = []; // where ghosts start; each points the way up
    public Transform launcherParent = null!; // moves to the window that is opened
    public bool onCoolDown; // true for a while after a launch; no window lets out ghosts meanwhile

    private AudioController? _launchSound;

    protected override void Start()
    {
        _launchSound = this.AllocateHere(sound);
        foreach (ActionGameObjectAnimator window in windows)
        {
            window.OnAnimationExecute += LaunchGhosts;
            WhenGone(() => window?.OnAnimationExecute -= LaunchGhosts);
        }
        foreach (Transform ghost in ghosts) PutAway(ghost);
    }

    /// <summary>Lets the windows launch ghosts again.</summary>
    public void ResetCoolDown() => onCoolDown = false;

    /// <param name="sender">The window that was opened.</param>
    private void LaunchGhosts(object sender, int index, int length)
    {
        if (onCoolDown) return;
        onCoolDown = true;
        CallLater(nameof(ResetCoolDown), COOL_DOWN_SECONDS);

        StopAllRoutines(); // ghosts that still fly start again from the window
        PutIntoLaunchers();
        var openedWindow = (Component)sender;
        launcherParent.LocalPosition = openedWindow.Transform.LocalPosition;
        foreach (Transform ghost in ghosts) StartRoutine(IE_Fly(ghost));
    }

    /// <summary>Puts a random ghost into each launcher.</summary>
    private void PutIntoLaunchers()
    {
        var waiting = new List<Transform>(ghosts);
        foreach (Transform launcher in launchers)
        {
            int drawn = Chance.Range(0, waiting.Count);
            Transform ghost = waiting[drawn];
            ghost.SetParent(launcher);
            PutAway(ghost);
            waiting.RemoveAt(drawn);
        }
    }

    private IEnumerator IE_Fly(Transform ghost)
    {
        Transform launcher = ghost.Parent!;
        _launchSound.OrNone()?.Play();
        float speed = launchForce + Chance.Range(-randomLaunchForce, randomLaunchForce);
        var ascent = new Ascent(speed, forceDamping, Draw(risingForce), Draw(noiseForce), Draw(noiseFrequency));
        ghost.LocalScale = Vector3.Zero;
        ghost.TweenScale(1, GROW_SECONDS);

        while (ghost.Y <= ceiling)
        {
            ascent.Move(ghost, launcher.Up);
            yield return Wait.NextFrame;
        }
        PutAway(ghost);
    }

    private static float Draw(Vector2 range) => Chance.Range(range.X, range.Y);

    /// <summary>Makes a ghost invisible, at its launcher.</summary>
    private static void PutAway(Transform ghost)
    {
        ghost.LocalPosition = Vector3.Zero;
        ghost.LocalScale = Vector3.Zero;
    }
}
