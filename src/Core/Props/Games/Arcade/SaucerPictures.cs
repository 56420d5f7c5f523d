namespace Framework.Custom;

/// <summary>
/// What one sees of the saucers' game, and can touch: its sky is lit while it runs, and a saucer that was hit looks dizzy. A
/// saucer's children are its two looks, and what takes its touches.
/// </summary>
public sealed class SaucerPictures : Behaviour
{
    public ArcadeUFOGame Game { get; set; } = null!;

    public GameObject Sky { get; set; } = null!;

    protected override void Update(float seconds)
    {
        Sky.IsActiveSelf = Game.IsRunning;
        foreach (UFOBot saucer in Game.ufoArray)
        {
            Show(saucer, 0, !saucer.IsCollapsing);
            Show(saucer, 1, saucer.IsCollapsing);
            Show(saucer, 2, saucer is { IsUsed: true, IsCollapsing: false });
        }
    }

    private static void Show(UFOBot saucer, int part, bool isShown) =>
        saucer.Transform.GetChild(part).GameObject.IsActiveSelf = isShown;
}
