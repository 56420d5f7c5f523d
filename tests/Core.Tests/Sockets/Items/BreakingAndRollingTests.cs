using Framework.Extensions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>Tests a vase that breaks when it falls, and a toy car that rolls on when it is put down.</summary>
public class BreakingAndRollingTests : SocketTest
{
    private const float FADING_SECONDS = 5; // for which the pieces of a vase lie there, before they fade
    private const float RETURNING_SECONDS = 32; // until a vase that has gone is back in its place

    [Theory]
    [InlineData(1.8f, false)]
    [InlineData(2.2f, true)] // the height from which the vase falls to the floor, which is at 0.5
    public void A_vase_breaks_from_high_enough_and_later_stands_whole_in_its_place(float height, bool breaks)
    {
        DraggableBreaker vase = BuildVase();
        Put(vase, new Vector2(5, height));
        Assert.Equal(breaks, Find<SpriteRenderer>("Pieces").GameObject.IsActiveSelf);

        WaitSeconds(FADING_SECONDS + RETURNING_SECONDS);

        // A broken vase is back at x = 1, where it was built. A whole one is still where it was let go.
        Assert.Equal(breaks ? 1 : 5, vase.Transform.X, precision: 1);
        Assert.True(PictureOf(vase).GameObject.IsActiveInHierarchy);
        Assert.Equal(1, Find<SpriteRenderer>("Pieces").Color.A);
    }

    [Fact]
    public void A_vase_that_is_saved_in_pieces_is_gone_at_the_load_and_comes_back()
    {
        Put(BuildVase(), new Vector2(5, 4));
        LeaveAndComeBack();
        Tick(2);
        Assert.False(Find<DraggableBreaker>().IsActiveAndEnabled);

        WaitSeconds(RETURNING_SECONDS);
        Assert.True(PictureOf(Find<DraggableBreaker>()).GameObject.IsActiveInHierarchy);
    }

    [Fact]
    public void What_was_in_a_vase_grows_back_or_falls_out_if_it_never_would()
    {
        DraggableBreaker vase = BuildVase();
        DraggableSocketHandler flower = AddIntoVase("Flower", 0.7f);
        DraggableSocketHandler gem = AddIntoVase("Gem", 1.3f);
        gem.draggable.destroyForever = true; // instead of growing back
        Put(vase, new Vector2(5, 4));
        WaitSeconds(FADING_SECONDS + 2);

        // The flower goes with the pieces, and will grow back. The gem never would, and so lies on the floor.
        Assert.False(flower.GameObject.IsActiveSelf);
        Assert.True(gem.IsActiveAndEnabled);
        Assert.InRange(gem.draggable.GetLowestPoint, 0.4f, 0.6f);

        DraggableSocketHandler AddIntoVase(string name, float x) => Build(() =>
            AddToyForSockets(x, 1.8f, on: AddSocket(x, 1.8f, on: vase, size: 0.3f), size: 0.2f, name: name));
    }

    [Theory]
    [InlineData(LayerTable.FLOOR, 6.5f)] // the shelf ends at 7, and the wheel is 0.5 in front of the car's middle
    [InlineData(LayerTable.NON_FLOOR, 4)] // where it was put down
    public void A_car_rolls_the_way_it_was_dragged_to_the_end_of_a_floor(int layer, float stopsAt)
    {
        Build(() => AddShelf(5, 3, width: 4)).GameObject.Layer = layer;
        DraggableSlideOnCollider car = BuildCar(1);

        Put(car, new Vector2(4, 4));
        WaitSeconds(3);

        Assert.InRange(car.Transform.X, stopsAt - 0.01f, stopsAt + 0.15f); // the car moves in steps, and may stop a little farther on
        Assert.False(car.isSliding);
        Assert.Equal(layer == LayerTable.FLOOR, car.wheels[0].LocalAngle != 0);
    }

    [Fact]
    public void A_car_stops_at_a_touch_in_the_wind_and_at_the_end_of_the_room()
    {
        DraggableSlideOnCollider car = BuildCar(9);
        Put(car, new Vector2(8, 1.2f));
        Assert.True(car.isSliding);

        Tap(car.Transform.PositionXY);
        Assert.False(car.isSliding);

        // A fan at x = 4 blows against the car, which comes from the right.
        GameObject fan = Build(() => AddTriggerBox(AddObject("Fan", 4, 1), 1, 2).GameObject.AddComponent<AreaEffector2D>()).GameObject;
        Put(car, new Vector2(6, 1.2f));
        WaitSeconds(3);
        Assert.InRange(car.Transform.X, 4.5f, 5.1f);

        // The room ends at x = 0.
        Object.DestroyNow(fan);
        Put(car, new Vector2(2, 1.2f));
        WaitSeconds(3);
        Assert.InRange(car.Transform.X, 0.3f, 0.5f);
    }

    private DraggableBreaker BuildVase() => Build(() =>
    {
        GameObject toy = AddToyForSockets(1, 1.5f, on: AddShelf(1, 1)).GameObject;
        DraggableBreaker vase = toy.AddComponent<DraggableBreaker>();

        // When the vase breaks, its picture is swapped for the pieces.
        vase.objectSwapModule.targetGameObject = PictureOf(vase).GameObject;
        vase.objectSwapModule.swapTargetGameObject = new GameObject("Pieces", toy.Transform);
        vase.objectSwapModule.swapTargetGameObject.AddComponent<SpriteRenderer>();
        return vase;
    });

    private DraggableSlideOnCollider BuildCar(float x) => Build(() =>
    {
        DraggableSlideOnCollider car = AddToy(x, 1, Ground).GameObject.AddComponent<DraggableSlideOnCollider>();

        // The car stops where there is no floor below its front wheel.
        car.detection = new GameObject("Wheel", PictureOf(car)).Transform;
        car.detection.LocalXY = new Vector2(-0.5f);
        car.wheels = [car.detection];
        return car;
    });
}
