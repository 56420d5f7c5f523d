using Framework.Extensions;

namespace Framework.Custom;

// How the machine takes money. The slot slides into the machine, together with the money in it. There the machine either swallows the money
// and puts the empty slot back, or refuses the money and slides it out again. Then it stays in the slot until a finger takes it.
public partial class VendingMachineNew
{
    private Draggable? _money; // in the slot; null once a finger has pulled it out
    private Vector3 _slotPosition; // where the slot waits for money
    private Tween? _slide; // the last movement of the slot; null after ResetSlot

    private void MoneySocket_OnReceived(SocketHandlerBase money)
    {
        _money = money.GetComponent<Draggable>();
        money.Transform.LocalAngle = rotateSocketElement;
        ResetSlot(); // it may still be sliding out with other money, and the next line reads where it waits
        _slotPosition = moneySocket!.Transform.LocalPosition;
        SlideSlot(to: Vector3.Zero, socketTransformExecuteEase).WhenComplete(TakeOrReturnMoney);
    }

    private void TakeOrReturnMoney()
    {
        if (_money is not { } money)
        {
            ResetSlot();
            return;
        }

        float chanceOfRefusal = returnCashChance / 100;
        bool isRefused = Chance.Value < chanceOfRefusal;
        if (isRefused)
        {
            SlideSlot(to: _slotPosition, socketTransformRevertEase);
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
