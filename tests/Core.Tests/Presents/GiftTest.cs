namespace Core.Tests;

/// <summary>
/// The base of tests with the daily gifts and skins of a <see cref="GiftScene"/>. After a change to the scene, a test has to
/// restart the game.
/// </summary>
public abstract class GiftTest(GiftScene scene) : FrameworkTest(scene.BuildManagers, GiftScene.Assets)
{
    protected static DailyGiftManager Gifts => Runner.GetManager<DailyGiftManager>()!;

    protected static SkinsManager Skins => Runner.GetManager<SkinsManager>()!;

    protected GiftScene Scene => scene;

    /// <summary>Adds a sofa that can have any of the three skins.</summary>
    protected static Skin BuildSofa()
    {
        Skin sofa = new GameObject("Sofa").AddComponent<Skin>();
        sofa.skinTags = [GiftScene.Plain, GiftScene.Striped, GiftScene.Dotted];
        return sofa;
    }
}
