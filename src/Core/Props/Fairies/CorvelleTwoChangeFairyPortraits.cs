namespace Framework.Custom;

/// <summary>A row of portraits that move up by one at each tap. Every so often, that earns a present.</summary>
[Saved]
public class CorvelleTwoChangeFairyPortraits : Prop
{
    private const float RESTS_FOR = 4; // seconds

    public List<Clickable> fairyPortraits = []; // from front to back
    // Where the presents wait, and where one is given.
    public Socket spawner = null!;
    public Socket targetSpawner = null!;
    public int clickTimes;
    public int spawnTime; // taps for a present; with 0 there are none

    protected override void Start()
    {
        foreach (Clickable portrait in fairyPortraits) WhenTapped(portrait, FairyPortrait_onPointerTap);
        BeforeSave(ResetBoxColliders);
    }

    public void ResetBoxColliders() => SetAwake(true);

    private void FairyPortrait_onPointerTap()
    {
        MoveUp();
        SetAwake(false);
        CallLater(nameof(ResetBoxColliders), RESTS_FOR);
        clickTimes++;
        if (spawnTime != 0 && clickTimes % spawnTime == 0) GivePresent();
    }

    private void MoveUp()
    {
        SpriteRenderer[] pictures = [.. fairyPortraits.Select(portrait => portrait.GetComponentBelow<SpriteRenderer>()!)];
        Sprite? first = pictures[0].Sprite;
        for (int i = 0; i < pictures.Length - 1; i++) pictures[i].Sprite = pictures[i + 1].Sprite;
        pictures[^1].Sprite = first;
    }

    private void SetAwake(bool areAwake)
    {
        foreach (Clickable portrait in fairyPortraits) portrait.GetComponent<BoxCollider2D>()?.IsEnabled = areAwake;
    }

    private void GivePresent()
    {
        if (spawner.TryToRemove(SocketBase.RemoveItemOptions.Random, drop: false) is not { } present) return;
        if (!targetSpawner.TryToReceive(present)) present.DropInFront(targetSpawner.zone);
    }
}
