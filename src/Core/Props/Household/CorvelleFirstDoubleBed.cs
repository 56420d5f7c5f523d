namespace Framework.Custom;

/// <summary>A double bed whose blanket rises over each side on which somebody sleeps.</summary>
public class CorvelleFirstDoubleBed : Prop
{
    public Socket? leftSleepArea;
    public Socket? rightSleepArea;
    public SpriteRenderer? halfSr; // the blanket over one sleeper: drawn for the left side, and mirrored for the right one
    public SpriteRenderer? fullSr; // the blanket over two sleepers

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
        bool isLeftTaken = leftSleepArea!.Count > 0;
        bool isRightTaken = rightSleepArea!.Count > 0;
        halfSr.IsEnabled = isLeftTaken != isRightTaken;
        halfSr.FlipX = isRightTaken && !isLeftTaken;
        fullSr.IsEnabled = isLeftTaken && isRightTaken;
    }
}
