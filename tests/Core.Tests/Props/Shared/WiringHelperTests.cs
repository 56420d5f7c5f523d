using Framework.Custom;
using Framework.Extensions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// Tests small components that places combine by wiring their events. A <see cref="KeyTag"/> says of what kind a thing is.
/// </summary>
public class WiringHelperTests : FrameworkTest
{
    private readonly KeyTag _apple = new() { Name = "Apple" };
    private readonly KeyTag _pear = new() { Name = "Pear" };

    // The collider is 3 units wide. Its extents are half of that.
    [Theory]
    [InlineData(ColliderSizeCheck.CheckType.Extents, ColliderSizeCheck.MathOperation.Multiply, 2, "3")]
    [InlineData(ColliderSizeCheck.CheckType.Size, ColliderSizeCheck.MathOperation.Substract, 0.5f, "2.5")]
    [InlineData(ColliderSizeCheck.CheckType.Size, ColliderSizeCheck.MathOperation.Mod, 2, "1")]
    [InlineData(ColliderSizeCheck.CheckType.Size, ColliderSizeCheck.MathOperation.Divide, 0, "0")] // and not infinity
    public void A_collider_is_measured_and_reckoned_with(
        ColliderSizeCheck.CheckType measure, ColliderSizeCheck.MathOperation operation, float operand, string expected)
    {
        ColliderSizeCheck check = Build(() => AddZone(3, 3, size: 3).GameObject.AddComponent<ColliderSizeCheck>());
        check.checkType = measure;
        check.operation = operation;
        check.valueForOperation = operand;
        check.SetCollider(check.GetComponent<Collider2D>());

        Assert.Equal(expected, check.GetXBoundsString());
    }

    [Fact]
    public void A_zone_knows_things_of_a_kind_by_the_tags_that_they_hold()
    {
        KeyTagDetector detector = Build(() => AddZone(6, 4).GameObject.AddComponent<KeyTagDetector>());
        Draggable fruit = Build(() => AddToy(2, 1, AddFloor()));
        fruit.GameObject.AddComponent<DataHolderKeyTag>().values = [_pear, _apple];
        Transform marker = new GameObject("Marker").Transform;
        detector.onKeyTagFound.WireCall(item => marker.SetParent(item));
        detector.onKeyTagNotFound.WireSet(() => marker.LocalX, 7);

        detector.keyTag = new() { Name = "Plum" };
        CarryToZoneAndBack();
        Assert.Null(marker.Parent);
        Assert.Equal(7, marker.LocalX);

        detector.keyTag = _apple;
        CarryToZoneAndBack();
        Assert.Same(fruit.Transform, marker.Parent);

        void CarryToZoneAndBack()
        {
            FingerDown(fruit.Transform.PositionXY).MoveTo(detector.Transform.PositionXY, frames: 4).Rest(4).MoveTo(2, 1).Up();
            WaitSeconds(0.5f);
        }
    }

    [Fact]
    public void A_thing_becomes_one_of_another_kind()
    {
        KeyTagSwap swap = new GameObject("Swap").AddComponent<KeyTagSwap>();
        swap.defaultKeyTag = _apple;
        swap.swapKeyTag = _pear;
        GameObject thing = new("Thing");
        DataHolderKeyTag first = thing.AddComponent<DataHolderKeyTag>();
        DataHolderKeyTag last = thing.AddComponent<DataHolderKeyTag>();
        first.values = [_pear, _apple, _apple];

        swap.SwapKeyTagByDefaultKeyTag(thing.Transform); // turns the first apple of each holder into a pear
        Assert.Equal([_pear, _pear, _apple], first.values);
        swap.SwapKeyTag(thing.Transform); // sets the first tag of the last holder
        Assert.Equal([_pear], last.values);
    }

    [Fact]
    public void A_thing_gets_a_delayed_event_of_its_own_after_a_model()
    {
        GameObject lamp = new("Lamp");
        SpriteRenderer bulb = new GameObject("Bulb", lamp.Transform).AddComponent<SpriteRenderer>();

        // After a second, the event of the model mirrors the model's picture. The copy does the same to the picture of the lamp.
        EventDelayer model = new GameObject("Model").AddComponent<EventDelayer>();
        SpriteRenderer modelPicture = model.GameObject.AddComponent<SpriteRenderer>();
        model.AddDelay(1).WireSet(() => modelPicture.FlipX, true);
        EventDelayerCopier copier = new GameObject("Copier").AddComponent<EventDelayerCopier>();
        copier.delayer = model;
        copier.searchComponent = typeof(SpriteRenderer); // the part of a thing that gets the copy has this component
        copier.components = [typeof(SpriteRenderer)]; // what the event is about

        copier.CopyDelay(lamp.Transform);
        WaitSeconds(0.8f);
        Assert.False(bulb.FlipX);
        WaitSeconds(0.4f);
        Assert.True(bulb.FlipX);
    }

    [Fact]
    public void A_belt_carries_loose_things_along_but_none_that_it_is_to_ignore()
    {
        PlacementCollider floor = Build(() => AddFloor());
        Draggable[] toys = Build<Draggable[]>(() => [AddToy(5, 1, floor), AddToy(5, 1, floor)]);
        toys[1].keyTag = _pear;
        TriggerZone belt = Build(() => AddZone(6, 1, size: 4).GameObject.AddComponent<TriggerZone>());
        belt.forceX = 2;
        belt.draggablesToIgnore = [_pear];
        belt.GameObject.Layer = LayerTable.NON_FLOOR; // the layer of tables and other surfaces
        WaitSeconds(1);

        Assert.True(toys[0].Transform.X > 5.5f);
        Assert.Equal(5, toys[1].Transform.X);
    }

    [Fact]
    public void What_falls_on_a_rim_slips_into_its_socket_and_past_a_full_one()
    {
        PlacementCollider floor = Build(() => AddFloor());
        Socket basket = Build(() => AddSocket(8, 2));
        ColliderGoToSocket rim = Build(() => AddShelf(8, 4).GameObject.AddComponent<ColliderGoToSocket>());
        rim.socketToGoTo = basket;

        // Two toys fall onto the rim, and the basket has room for one.
        DraggableSocketHandler[] toys = [Build(() => AddToyForSockets(8, 6)), Build(() => AddToyForSockets(8, 6))];
        WaitSeconds(2);

        Assert.Single(basket.Elements);
        DraggableSocketHandler other = Assert.Single(toys, toy => !toy.InSocket);
        Assert.Same(floor.Transform, other.Transform.Parent);
    }
}
