using Framework.Actions;
using static Core.Tests.Things;
using Step = Framework.Actions.ModuleHierarchyExplorer.Find;

namespace Core.Tests;

/// <summary>
/// Modules are parts of actions and props, each for one job. These ones move cameras, things in a child's hand and liquids, or look for an
/// object.
/// </summary>
public class UtilityModuleTests : EffectTest
{
    [Fact]
    public void A_photograph_keeps_its_size_in_the_world()
    {
        Camera camera = BuildProp<Camera>();
        Sprite photograph = new ModuleCameraCapture(camera).Capture(200, 100, TextureFormat.Rgba32, quality: 1.5f)!;
        Assert.Equal((300, 150), (photograph.Texture.Width, photograph.Texture.Height));
        AssertNear(new Vector2(2, 1), photograph.Bounds.Size.XY());
        Assert.True(!camera.IsEnabled && camera.TargetTexture is null);
    }

    [Fact]
    public void The_camera_makes_one_move_at_a_time()
    {
        var mover = new ModuleCameraMovement(Rooms, Camera.Main, ignoreRoomLimits: false);
        mover.OnMoveEnded += () => RaisedEvents.Add("arrived");

        mover.MoveCameraX(12, duration: 1);
        mover.MoveCameraX(20, duration: 0);
        WaitSeconds(1);
        Assert.Equal(12, Camera.Main!.Transform.X, tolerance: 1e-3f);

        mover.MoveCameraX(20, duration: 0);
        Assert.Equal(20, Camera.Main.Transform.X, tolerance: 1e-3f);
        Assert.Equal(["arrived", "arrived"], RaisedEvents);
    }

    [Theory]
    [InlineData(0, 1, 45, 1)]
    [InlineData(0, -1, 330, 1)]
    [InlineData(-1, 5, 315, -1)]
    public void Looks_at_something_within_its_limits(float x, float y, float angle, float side)
    {
        Transform can = AddObject("Can", 0, 0).Transform;
        Transform flower = AddObject("Flower", x, y).Transform;
        var limits = new Vector2(-30, 45); // degrees above the horizontal: how far the can may look down, and up
        var look = new ModuleDraggableLookAt(speed: 12);

        for (int frame = 0; frame < 60; frame++) look.LookAt(flower, can, limits);
        Assert.Equal(angle, can.Angle, tolerance: 0.1f);
        Assert.Equal(side, can.LocalScale.X, tolerance: 0.01f);

        look.StopLookAt();
        Assert.Equal((0, Vector3.One), (can.Angle, can.LocalScale));
    }

    [Fact]
    public void Snaps_to_one_anchor_follows_it_and_goes_back()
    {
        Transform thing = new GameObject("Thing", AddObject("Hand", 1, 1).Transform).Transform;
        Transform anchor = AddObject("Hook", 3, 2).Transform;
        var snap = new ModuleDraggableSnap([], offset: Vector2.UnitY);
        snap.OnLockEnd += (_, at) => RaisedEvents.Add(at!.Name);

        snap.Lock(thing, anchor);
        snap.Lock(thing, AddObject("Other", 9, 9).Transform); // comes too late
        for (int frame = 0; frame < 30; frame++) snap.Update();
        anchor.X = 5;
        snap.Update();
        Assert.Equal(["Hook"], RaisedEvents);
        AssertNear(new Vector2(5, 1), thing.PositionXY); // one unit below the hook, as the offset says

        snap.Unlock();
        WaitSeconds(0.2f);
        AssertNear(Vector2.One, thing.PositionXY);
    }

    [Fact]
    public void A_picture_returns_to_its_thing_when_the_anchor_is_destroyed_under_it()
    {
        Transform picture = new GameObject("Picture", AddObject("Pan", 1, 1).Transform).Transform;
        Transform flame = AddObject("Flame", 3, 2).Transform;
        var snap = new ModuleDraggableSnap();

        snap.Lock(picture, flame);
        for (int frame = 0; frame < 30; frame++) snap.Update();

        Object.DestroyNow(flame.GameObject);
        snap.Unlock();
        WaitSeconds(0.2f);

        AssertNear(Vector2.One, picture.PositionXY);
    }

    [Theory]
    [InlineData(Step.NthParent, "", 2, false, "House")]
    [InlineData(Step.NthParent, "", 3, false, null)]
    [InlineData(Step.ParentByName, "kitch", 0, false, "House")] // the parent of the object with that name
    [InlineData(Step.ParentByName, "garden", 0, false, null)]
    [InlineData(Step.ChildByName, "milk", 0, false, null)]
    [InlineData(Step.ChildByName, "milk", 0, true, "Milk")]
    [InlineData(Step.ChildByName, "fridge", 0, true, null)]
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

    [Fact]
    public void A_liquid_keeps_its_colour_at_night()
    {
        SpriteRenderer juice = Build(() => AddLitSprite());
        SwapDayAndNight();

        var liquid = new ModuleLiquidTransform { target = juice.Transform, maxPosition = new(0, 2) };
        liquid.alpha = AnimationCurve.Linear();
        for (int frame = 0; frame <= 30; frame++)
        {
            liquid.amount = frame / 60f; // in the end, the vessel is half full
            liquid.Update();
        }
        AssertNear(Peach.WithAlpha(0.5f), juice.GetUnlitColor());
        AssertNear(new Vector3(0.5f, 0.5f, 0), juice.Transform.LocalScale);
        AssertNear(Vector2.UnitY, juice.Transform.LocalXY);
        Assert.Equal(0, BytesAllocatedBy(liquid.Update));
    }

    [Fact]
    public void A_liquid_is_as_solid_at_each_visit()
    {
        Build(() => AddLitSprite(name: "Juice"));
        for (int visit = 0; visit < 3; visit++)
        {
            SpriteRenderer juice = Find<SpriteRenderer>("Juice");
            var liquid = new ModuleLiquidTransform { target = juice.Transform, amount = 0.5f };
            liquid.alpha = AnimationCurve.Linear(0, 0.5f, 1, 1); // from 0.5 for an empty vessel to 1 for a full one
            liquid.Update();
            Assert.Equal(0.75f, juice.GetUnlitColor().A, tolerance: 0.01f);
            LeaveAndComeBack();
        }
    }

    [Fact]
    public void A_liquids_level_is_its_depth_at_the_near_plane()
    {
        var level = new ModuleLiquidLevels { target = AddObject("Level", 1, 2).Transform, height = 2, amount = 0.75f };
        level.Update(angle: 30);

        float nearPlane = Camera.Main!.Transform.Z + Camera.Main.Near;
        float missing = (1 - level.amount) * level.height;
        AssertNear(new Vector3(1, 2, nearPlane + missing), level.target.Position);
        Quaternion leaning = Rotations.FromEuler(new Vector3(-5, 0, 30)); // 5 degrees towards the camera
        Assert.InRange(Rotations.Angle(leaning, level.target.Rotation), 0, 0.1f); // degrees
    }
}
