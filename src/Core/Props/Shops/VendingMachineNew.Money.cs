using Framework.Extensions;

namespace Framework.Custom;

// What becomes of a note in the slot.
public partial class VendingMachineNew
{
    private Draggable? currentCash;
    private Vector3 socketInitialPosition;
    private Tween? _slide;

    private void MoneySocket_OnReceived(SocketHandlerBase money)
    {
        currentCash = money.GetComponent<Draggable>();
        money.Transform.LocalAngle = rotateSocketElement;
        StopSlot();
        socketInitialPosition = moneySocket!.Transform.LocalPosition;
        Slide(to: Vector3.Zero, socketTransformExecuteEase).WhenComplete(CheckMoney);
    }

    private void CheckMoney()
    {
        if (currentCash is not { } money)
        {
            StopSlot();
        }
        else if (Chance.Value < returnCashChance / 100)
        {
            Slide(socketInitialPosition, socketTransformRevertEase);
        }
        else
        {
            StopSlot();
            money.UseUp(scaleDown: true);
            AddCredit(moneyValue);
            AnnounceItems();
        }
    }

    private Tween Slide(Vector3 to, Ease ease) =>
        _slide = moneySocket!.Transform.TweenLocalPosition(to, socketMoveDuration).Eased(ease);

    /// <summary>Puts the slot back, with the money that is in it.</summary>
    private void StopSlot()
    {
        if (_slide is null) return;
        _slide.Kill();
        _slide = null;
        moneySocket!.Transform.LocalPosition = socketInitialPosition;
    }
}
