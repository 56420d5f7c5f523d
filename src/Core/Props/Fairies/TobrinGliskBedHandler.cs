using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A bed in which people sleep without their fairies. Whoever lies down lets go of the fairies that came along, and they fly off.
/// </summary>
[Saved]
public sealed class TobrinGliskBedHandler : Prop
{
    private const int FRONT_ORDER = 32000; // sorting order in front of everything in the room

    protected override void Start()
    {
        if (GetComponent<Socket>() is not { } bed) return;
        bed.onReceivingHandlerBase += Bed_OnReceiving;
        WhenGone(() => bed.onReceivingHandlerBase -= Bed_OnReceiving);
        WhenLoaded(() =>
        {
            if (bed.GetComponentBelow<Draggable>() is { } sleeper) LetFairiesGo(sleeper); // a fairy may have been saved with them
        });
    }

    private void Bed_OnReceiving(SocketBase bed, SocketHandlerBase sleeper, ReceiveData data) => LetFairiesGo(sleeper);

    private void LetFairiesGo(Component sleeper)
    {
        foreach (LumaretGlisk fairy in sleeper.GetComponentsBelow<LumaretGlisk>()) StartRoutine(IE_TakeFromSleeper(fairy));
    }

    /// <summary>Presses the fairy and releases her, as if a finger had taken her from the sleeper.</summary>
    private static IEnumerator IE_TakeFromSleeper(LumaretGlisk fairy)
    {
        yield return Wait.EndOfFrame; // by then, the sleeper lies in the bed
        if (fairy == null || fairy.GetComponent<Draggable>() is not { } body) yield break;

        // If she is still a part of the sleeper when she is released, she stays at their shoulder.
        if (fairy.GetComponentAbove<CharacterController>(includeInactive: true) is not null) fairy.SetNullParent();
        body.Transform.LocalRotation = Quaternion.Identity; // upright, though the sleeper lies
        body.sortingGroup.SetInteractiveSortingLayer();
        body.sortingGroup.SortingOrder = FRONT_ORDER;
        body.PointerDown(body.Transform.PositionXY, pointerID: 0, pointerIndex: 0);
        body.PointerUp(body.Transform.PositionXY, pointerID: 0, pointerIndex: 0, discarded: false);
    }
}
