using Framework.Extensions;

namespace Framework.Custom;

// Takes the money that is put into the slot, or gives it back.
public partial class VendingMachineNew
{
    private Draggable? _money; // in the slot
    private Vector3 _slotPosition; // where the slot waits for money
    private Tween? _slide; // null while the slot is where it waits

    private void MoneySocket_OnReceived(SocketHandlerBase money)
    {
        _money = money.GetComponent<Draggable>();
        money.Transform.LocalAngle = rotateSocketElement;
        ResetSlot();
        _slotPosition = moneySocket!.Transform.LocalPosition;
        SlideSlot(to: Vector3.Zero, socketTransformExecuteEase).WhenComplete(TakeOrReturnMoney);
    }

    private void TakeOrReturnMoney()
    {
        if (_money is not { } money) // a finger has pulled it out again
        {
            ResetSlot();
            return;
        }

        bool isRefused = Chance.Value < returnCashChance / 100;
        if (isRefused)
        {
            SlideSlot(_slotPosition, socketTransformRevertEase);
            return;
        }

        ResetSlot();
        money.UseUp(scaleDown: true);
        AddCredit(moneyValue);
        AnnounceWhatCanBeBought();
    }

    private Tween SlideSlot(Vector3 to, Ease ease)
    {
        _slide = moneySocket!.Transform.TweenLocalPosition(to, socketMoveDuration).Eased(ease);
        return _slide;
    }

    /// <summary>Moves the slot back at once, with any money in it.</summary>
    private void ResetSlot()
    {
        if (_slide is null) return;
        _slide.Kill();
        _slide = null;
        moneySocket!.Transform.LocalPosition = _slotPosition;
    }
}
