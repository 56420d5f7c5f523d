namespace Framework.Custom;

/// <summary>
/// Shows on the screen of an <see cref="ArcadeUFOGame"/> what goes on: the sky is lit while saucers come, and a saucer that was hit looks
/// dizzy.
/// </summary>
public sealed class SaucerPictures : Behaviour
{
    // The children of each saucer, in this order.
    private const int NORMAL_LOOK = 0;
    private const int DIZZY_LOOK = 1;
    private const int TOUCH_AREA = 2;

    public ArcadeUFOGame Game { get; set; } = null!;

    public GameObject Sky { get; set; } = null!;

    protected override void Update(float seconds)
    {
        Sky.IsActiveSelf = Game.IsRunning;
        foreach (UFOBot saucer in Game.ufoArray)
        {
            Show(saucer, NORMAL_LOOK, !saucer.IsCollapsing);
            Show(saucer, DIZZY_LOOK, saucer.IsCollapsing);
            Show(saucer, TOUCH_AREA, saucer is { IsUsed: true, IsCollapsing: false });
        }
    }

    private static void Show(UFOBot saucer, int child, bool isShown) =>
        saucer.Transform.GetChild(child).GameObject.IsActiveSelf = isShown;
}
