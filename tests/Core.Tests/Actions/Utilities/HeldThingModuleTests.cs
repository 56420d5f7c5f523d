using Framework.Actions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>Modules that move the thing in a child's hand: one turns it to something, and the other one holds it at an anchor.</summary>
public class HeldThingModuleTests : EffectTest
{
    // The can looks to the right, and may look 45 degrees up and 30 degrees down.
    [Theory]
    [InlineData(0, 1, 45, 1)] // the flower is right above the can, so that the can looks up as far as it may
    [InlineData(0, -1, 330, 1)] // right below: 30 degrees down
    [InlineData(-1, 5, 315, -1)] // up on the left: the can is mirrored, and turned by 45 degrees the other way
    public void Looks_at_something_within_its_limits(float flowerX, float flowerY, float angle, float scaleX)
    {
        Transform can = AddObject("Can", 0, 0).Transform;
        Transform flower = AddObject("Flower", flowerX, flowerY).Transform;
        var limits = new Vector2(-30, 45); // degrees above the horizontal: how far the can may look down, and up
        var look = new ModuleDraggableLookAt(speed: 12);

        for (int frame = 0; frame < 60; frame++) look.LookAt(flower, can, limits);
        Assert.Equal(angle, can.Angle, tolerance: 0.1f);
        Assert.Equal(scaleX, can.LocalScale.X, tolerance: 0.01f);

        look.StopLookAt();
        Assert.Equal(0, can.Angle);
        Assert.Equal(Vector3.One, can.LocalScale);
    }

    [Fact]
    public void Snaps_to_one_anchor_follows_it_and_goes_back()
    {
        Transform thing = new GameObject("Thing", AddObject("Hand", 1, 1).Transform).Transform;
        Transform anchor = AddObject("Hook", 3, 2).Transform;
        var snap = new ModuleDraggableSnap([], offset: Vector2.UnitY);
        snap.OnLockEnd += (_, at) => RaisedEvents.Add(at!.Name);

        snap.Lock(thing, anchor);
        snap.Lock(thing, AddObject("Other", 9, 9).Transform); // is ignored, because the thing is on its way to the hook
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
}
