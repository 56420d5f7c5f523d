namespace Framework.Custom;

// The fishing rod. On the ship it lies in a holder at the edge of the basket. At the lake it is in the left hand of the fisher, if that
// hand is free. If not, it fishes from its holder.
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
        if (!isTaken) PutRodBack(); // the hand is full
    }

    /// <summary>Puts the rod into its holder, unless it is there, and leaves the hand as it was before the game.</summary>
    private void PutRodBack()
    {
        if (Rod.CurrentSocket == dummyFishingRodSocket) return;
        Rod.DiscardFromCurrentSocket(drop: false);
        _rodHand.OrNone()?.IsEnabled = _wasRodHandEnabled;
        dummyFishingRodSocket.TryToReceive(Rod, setting: ReceivingSetting.DisableTweens);
        fishingRod.Transform.LocalPosition = Vector3.Zero;
    }
}
