namespace Framework.Custom;

/// <summary>A double bed whose blanket covers whoever sleeps in it.</summary>
public class CorvelleFirstDoubleBed : Prop
{
    public Socket? leftSleepArea;
    public Socket? rightSleepArea;
    // The half is drawn over the left side, with its pivot in the bed's middle.
    public SpriteRenderer? halfSr;
    public SpriteRenderer? fullSr;

    protected override void Start()
    {
        if (leftSleepArea == null || rightSleepArea == null) return;
        foreach (Socket side in new Socket[] { leftSleepArea, rightSleepArea })
        {
            WhenReceived(side, _ => ManageBlanket());
            WhenRemoved(side, _ => ManageBlanket());
        }
        ManageBlanket();
    }

    private void ManageBlanket()
    {
        if (halfSr == null || fullSr == null) return;
        bool left = leftSleepArea!.Count > 0;
        bool right = rightSleepArea!.Count > 0;
        halfSr.IsEnabled = left != right;
        halfSr.FlipX = right && !left;
        fullSr.IsEnabled = left && right;
    }
}
