using Framework.Actions;
using Step = Framework.Actions.ModuleHierarchyExplorer.Find;

namespace Core.Tests;

/// <summary>
/// Modules are parts of actions and props, each for one job. These ones take photographs, move the camera, or look for an object.
/// </summary>
public class UtilityModuleTests : EffectTest
{
    [Fact]
    public void A_photograph_keeps_its_size_in_the_world()
    {
        const float QUALITY = 1.5f; // pixels of the picture for each one that was asked for
        Camera camera = BuildProp<Camera>();

        Sprite photograph = new ModuleCameraCapture(camera).Capture(200, 100, TextureFormat.Rgba32, QUALITY)!;

        Assert.Equal(200 * QUALITY, photograph.Texture.Width);
        Assert.Equal(100 * QUALITY, photograph.Texture.Height);
        AssertNear(new Vector2(2, 1), photograph.Bounds.Size.XY()); // units, whatever the quality is
        Assert.False(camera.IsEnabled);
        Assert.Null(camera.TargetTexture);
    }

    [Fact]
    public void The_camera_makes_one_move_at_a_time()
    {
        var mover = new ModuleCameraMovement(Rooms, Camera.Main, ignoreRoomLimits: false);
        mover.OnMoveEnded += () => RaisedEvents.Add("arrived");

        mover.MoveCameraX(12, duration: 1);
        mover.MoveCameraX(20, duration: 0); // is ignored, because the camera is on its way
        WaitSeconds(1);
        Assert.Equal(12, Camera.Main!.Transform.X, tolerance: 1e-3f);

        mover.MoveCameraX(20, duration: 0);
        Assert.Equal(20, Camera.Main.Transform.X, tolerance: 1e-3f);
        Assert.Equal(["arrived", "arrived"], RaisedEvents);
    }

    // The fridge is in the kitchen, and the kitchen in the house. The stove stands beside the fridge. In the fridge there is a shelf with
    // milk. A step needs either a name or a number: how many parents to go up, or the index of a child or sibling.
    [Theory]
    [InlineData(Step.NthParent, "", 2, false, "House")]
    [InlineData(Step.NthParent, "", 3, false, null)] // there are only two parents
    [InlineData(Step.ParentByName, "kitch", 0, false, "House")] // the parent of the object with that name
    [InlineData(Step.ParentByName, "garden", 0, false, null)]
    [InlineData(Step.ChildByName, "milk", 0, false, null)] // lies deeper, on the shelf
    [InlineData(Step.ChildByName, "milk", 0, true, "Milk")]
    [InlineData(Step.ChildByName, "fridge", 0, true, null)] // the fridge is not its own child
    [InlineData(Step.ChildByIndex, "", -1, false, null)]
    [InlineData(Step.SiblingByName, "STOVE", 0, false, "Stove")]
    [InlineData(Step.SiblingByIndex, "", 1, false, "Stove")]
    public void Finds_its_way_from_the_fridge(Step find, string name, int number, bool recursive, string? expected)
    {
        Transform house = AddUnder(null, "House");
        Transform kitchen = AddUnder(house, "Kitchen");
        Transform fridge = AddUnder(kitchen, "Fridge");
        AddUnder(kitchen, "Stove");
        Transform shelf = AddUnder(fridge, "Shelf");
        AddUnder(shelf, "Milk");
        var step = new ModuleHierarchyExplorer { find = find, byName = name, nth = number, byIndex = number };
        step.recursive = recursive;
        Assert.Equal(expected, ModuleHierarchyExplorer.GetTransform([step], fridge)?.Name);

        static Transform AddUnder(Transform? parent, string name) => new GameObject(name, parent).Transform;
    }
}
