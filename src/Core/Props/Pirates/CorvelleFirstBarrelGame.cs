using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A stack of barrels with things on top, tier by tier. Its animator makes it tumble, and calls this: the bottles that stand on
/// it break one after another. Its first state is the whole stack.
/// </summary>
public class CorvelleFirstBarrelGame : Prop
{
    public const string WHOLE = "defaultBarrelState";

    private const string ITS_PLACE = "ShipExterior";

    public AudioClip? barrelCrashes;
    public AudioClip? breakBottles;
    public Socket firstSocket = null!; // the top
    public Socket[] secondSockets = [];
    public Socket[] thirdSockets = [];

    private Animator animator = null!;
    private AudioController? bottleBreakAc;
    private AudioController? barrelCrashesAc;

    protected override void Start()
    {
        animator = GameObject.GetRequiredComponent<Animator>();
        bottleBreakAc = this.AllocateHere(breakBottles);
        barrelCrashesAc = this.AllocateHere(barrelCrashes);
        WhenLoaded(RoomManager_OnRoomLoaded);
    }

    public void PlayBarrelCrashSound() => barrelCrashesAc.OrNone()?.Play();

    public void PlayDestroySound()
    {
        if (ShouldPlaySound()) bottleBreakAc.OrNone()?.Play();
    }

    public void FirstTrigger() => BreakBottle(firstSocket);

    public void SecondTrigger() => Array.ForEach(secondSockets, BreakBottle);

    public void ThirdTrigger() => Array.ForEach(thirdSockets, BreakBottle);

    private static void BreakBottle(Socket place) => place.GetComponentBelow<DraggableBreaker>()
        ?.Break(ignoreMinDistance: true, playSound: false, brokenByParent: false);

    private static bool HasSomething(Socket place) => place.GetComponentBelow<Draggable>() is not null;

    private bool ShouldPlaySound() =>
        HasSomething(firstSocket) || Array.Exists(secondSockets, HasSomething) || Array.Exists(thirdSockets, HasSomething);

    private void RoomManager_OnRoomLoaded()
    {
        if (ManagerRunner.Find<RoomManager>()?.CurrentRoom?.Name != ITS_PLACE) return;
        animator.Stop();
        animator.Play(WHOLE);
    }
}
