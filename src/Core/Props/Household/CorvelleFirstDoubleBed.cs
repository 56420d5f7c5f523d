namespace Framework.Custom;

/// <summary>A double bed whose blanket covers whoever sleeps in it.</summary>
public class CorvelleFirstDoubleBed : Prop
{
    public Socket? leftSleepArea, rightSleepArea;
    public SpriteRenderer? halfSr, fullSr; // the half is drawn over the left side, with its pivot in the bed's middle

    protected override void Start()
    {
        if (leftSleepArea == null || rightSleepArea == null) return;
        foreach (Socket side in (Socket[])[leftSleepArea, rightSleepArea])
        {
            WhenReceived(side, _ => ManageBlanket());
            WhenRemoved(side, _ => ManageBlanket());
        }
        ManageBlanket();
    }

    private void ManageBlanket()
    {
        if (halfSr == null || fullSr == null) return;
        bool left = leftSleepArea!.Count > 0, right = rightSleepArea!.Count > 0;
        (halfSr.IsEnabled, halfSr.FlipX, fullSr.IsEnabled) = (left != right, right && !left, left && right);
    }
}
