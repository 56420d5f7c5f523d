using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A stack of barrels in three tiers, with bottles on it. When it tumbles, the bottles of one tier after another break. The animation of
/// the stack moves the barrels, and calls the public methods below when each tier hits the ground.
/// </summary>
public class CorvelleFirstBarrelGame : Prop
{
    /// <summary>The name of the animator's state in which the barrels are stacked.</summary>
    public const string STACKED_STATE = "defaultBarrelState";

    private const string SHIP_DECK = "ShipExterior"; // the name of the only room in which the stack stands up again

    public AudioClip? barrelCrashes;
    public AudioClip? breakBottles;

    // The sockets on top of the barrels, which hold bottles and other things.
    public Socket firstSocket = null!; // of the top tier
    public Socket[] secondSockets = [];
    public Socket[] thirdSockets = []; // of the lowest tier

    private Animator _animator = null!;
    private AudioController? _bottlesBreakSound;
    private AudioController? _barrelsCrashSound;

    protected override void Start()
    {
        _animator = GameObject.GetRequiredComponent<Animator>();
        _bottlesBreakSound = this.AllocateHere(breakBottles);
        _barrelsCrashSound = this.AllocateHere(barrelCrashes);
        WhenLoaded(StackBarrels);
    }

    public void PlayBarrelCrashSound() => _barrelsCrashSound.OrNone()?.Play();

    /// <summary>
    /// Plays the sound of breaking bottles, if there is anything on the stack. The animation calls this before the three triggers, which
    /// break the bottles.
    /// </summary>
    public void PlayDestroySound()
    {
        bool isAnythingOnStack =
            HoldsThing(firstSocket) || Array.Exists(secondSockets, HoldsThing) || Array.Exists(thirdSockets, HoldsThing);
        if (isAnythingOnStack) _bottlesBreakSound.OrNone()?.Play();
    }

    /// <summary>Breaks the bottle on the top tier.</summary>
    public void FirstTrigger() => BreakBottle(firstSocket);

    /// <summary>Breaks the bottles on the middle tier.</summary>
    public void SecondTrigger()
    {
        foreach (Socket barrelTop in secondSockets) BreakBottle(barrelTop);
    }

    /// <summary>Breaks the bottles on the lowest tier.</summary>
    public void ThirdTrigger()
    {
        foreach (Socket barrelTop in thirdSockets) BreakBottle(barrelTop);
    }

    private static void BreakBottle(Socket barrelTop)
    {
        DraggableBreaker? bottle = barrelTop.GetComponentBelow<DraggableBreaker>();
        bottle?.Break(ignoreMinDistance: true, playSound: false, brokenByParent: false); // one sound is played for all bottles
    }

    private static bool HoldsThing(Socket barrelTop) => barrelTop.GetComponentBelow<Draggable>() is not null;

    /// <summary>Stacks barrels that still lay on the ground when the room was saved.</summary>
    private void StackBarrels()
    {
        if (ManagerRunner.Find<RoomManager>()?.CurrentRoom?.Name != SHIP_DECK) return;
        _animator.Stop();
        _animator.Play(STACKED_STATE);
    }
}
