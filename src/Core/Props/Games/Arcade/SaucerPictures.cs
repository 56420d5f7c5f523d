namespace Framework.Custom;

/// <summary>
/// Shows on the screen of an <see cref="ArcadeUFOGame"/> what goes on: the sky is lit while saucers come, and a saucer that was hit looks
/// dizzy. Fingers can touch only saucers that fly.
/// </summary>
public sealed class SaucerPictures : Behaviour
{
    // The children of each saucer, by their index.
    private const int NORMAL_LOOK = 0;
    private const int DIZZY_LOOK = 1;
    private const int TOUCH_AREA = 2;

    public ArcadeUFOGame Game { get; set; } = null!;

    /// <summary>The lit background of the screen.</summary>
    public GameObject Sky { get; set; } = null!;

    protected override void Update(float seconds)
    {
        Sky.IsActiveSelf = Game.IsRunning;
        foreach (UFOBot saucer in Game.ufoArray)
        {
            bool wasHit = saucer.IsCollapsing;
            SwitchChild(saucer, NORMAL_LOOK, !wasHit);
            SwitchChild(saucer, DIZZY_LOOK, wasHit);
            SwitchChild(saucer, TOUCH_AREA, saucer.IsUsed && !wasHit);
        }
    }

    private static void SwitchChild(UFOBot saucer, int index, bool isOn) =>
        saucer.Transform.GetChild(index).GameObject.IsActiveSelf = isOn;
}
