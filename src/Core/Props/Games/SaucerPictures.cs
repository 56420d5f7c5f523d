namespace Framework.Custom;

/// <summary>What one sees of the saucers' game: its sky is lit while it runs, and a saucer that was hit looks dizzy.</summary>
public sealed class SaucerPictures : Behaviour
{
    public ArcadeUFOGame Game { get; set; } = null!;

    public GameObject Sky { get; set; } = null!;

    protected override void Update(float seconds)
    {
        Sky.IsActiveSelf = Game.IsRunning;
        foreach (UFOBot saucer in Game.ufoArray)
        {
            (Transform well, Transform dizzy) = (saucer.Transform.GetChild(0), saucer.Transform.GetChild(1));
            (well.GameObject.IsActiveSelf, dizzy.GameObject.IsActiveSelf) = (!saucer.IsCollapsing, saucer.IsCollapsing);
        }
    }
}
