namespace Core.Tests;

/// <summary>A test in a <see cref="GiftScene"/>. What it changes there counts from the next start.</summary>
public abstract class GiftTest(GiftScene scene) : FrameworkTest(scene.BuildManagers, GiftScene.Assets)
{
    protected static DailyGiftManager Gifts => Runner.GetManager<DailyGiftManager>()!;

    protected static SkinsManager Skins => Runner.GetManager<SkinsManager>()!;

    protected GiftScene Scene => scene;

    protected static Skin BuildSofa()
    {
        Skin sofa = new GameObject("Sofa").AddComponent<Skin>();
        sofa.skinTags = [GiftScene.Plain, GiftScene.Striped, GiftScene.Dotted];
        return sofa;
    }
}
