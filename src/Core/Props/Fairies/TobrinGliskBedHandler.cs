using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A bed for guests. Whoever brings a fairy along lets go of her here, and she flies beside them.</summary>
[Saved]
public sealed class TobrinGliskBedHandler : Prop
{
    private const int BEFORE_ALL_ELSE = 32000;

    protected override void Start()
    {
        if (GetComponent<Socket>() is not { } bed) return;
        bed.onReceivingHandlerBase += Socket_onReceivingHandlerBase;
        WhenGone(() => bed.onReceivingHandlerBase -= Socket_onReceivingHandlerBase);
        WhenLoaded(() =>
        {
            if (bed.GetComponentBelow<Draggable>() is { } sleeper) SendOff(sleeper);
        });
    }

    private void Socket_onReceivingHandlerBase(SocketBase socket, SocketHandlerBase item, ReceiveData data) => SendOff(item);

    private void SendOff(Component guest)
    {
        foreach (LumaretGlisk fairy in guest.GetComponentsBelow<LumaretGlisk>()) StartRoutine(IE_Detach(fairy));
    }

    private static IEnumerator IE_Detach(LumaretGlisk fairy)
    {
        yield return Wait.EndOfFrame;
        if (fairy == null || fairy.GetComponent<Draggable>() is not { } thing) yield break;

        // First out of her hero's rig: from the press on she flies where she is.
        if (fairy.GetComponentAbove<CharacterController>(includeInactive: true) is not null) fairy.SetNullParent();
        thing.Transform.LocalRotation = Quaternion.Identity;
        thing.sortingGroup.SetInteractiveSortingLayer();
        thing.sortingGroup.SortingOrder = BEFORE_ALL_ELSE;
        thing.PointerDown(thing.Transform.PositionXY, 0, 0);
        thing.PointerUp(thing.Transform.PositionXY, 0, 0, discarded: false);
    }
}
