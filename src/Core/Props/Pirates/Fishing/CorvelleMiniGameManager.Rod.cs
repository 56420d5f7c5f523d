namespace Framework.Custom;

// The fishing rod. Between two games it lies in the basket. During a game it is in the left hand of the fisher, if that hand is free.
public partial class CorvelleMiniGameManager
{
    private Socket? _rodHand; // the hand that holds the rod during a game
    private bool _wasRodHandEnabled; // before the game; false if the hand wears a glove

    private SocketHandlerBase Rod => fishingRod.GetRequiredComponent<SocketHandlerBase>();

    private void PutRodInto(Socket hand)
    {
        _rodHand = hand;
        _wasRodHandEnabled = hand.IsEnabled;
        hand.IsEnabled = true;
        Rod.DiscardFromCurrentSocket(drop: false);
        bool isTaken = hand.TryToReceive(Rod, setting: ReceivingSetting.DisableTweens);
        if (!isTaken) PutRodBack(); // the hand is full, so the rod stays at the edge of the basket and fishes from there
    }

    private void PutRodBack()
    {
        if (Rod.CurrentSocket == dummyFishingRodSocket) return;
        Rod.DiscardFromCurrentSocket(drop: false);
        _rodHand.OrNone()?.IsEnabled = _wasRodHandEnabled;
        dummyFishingRodSocket.TryToReceive(Rod, setting: ReceivingSetting.DisableTweens);
        fishingRod.Transform.LocalPosition = Vector3.Zero;
    }
}
