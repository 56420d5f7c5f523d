using Framework.Actions;
using Framework.Extensions;
using SearchIn = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Core.Tests;

/// <summary>
/// Content can only be wired to objects that exist. For others, it is wired to a getter, which looks for the object when the event is
/// raised.
/// </summary>
public class DynamicGetterTests : FrameworkTest
{
    [Fact]
    public void The_wheel_that_is_named_answers_and_not_the_other()
    {
        Build(() =>
        {
            MultiColliderData wheels = new GameObject("Machine").AddComponent<MultiColliderData>();
            wheels.colliders = [Wheel("RightWheel"), Wheel("LeftWheel")];
            DynamicGetObject getter = wheels.GameObject.AddComponent<DynamicGetObject>();
            getter.objectProvider = Wiring.Get(() => wheels.GetColliderByName("left", strict: false)); // a part of the name is enough
            wheels.GameObject.AddComponent<EventSequencer>().AddStep()
                .WireSet(() => getter.Supplied<Collider2D>().IsEnabled, false);
        });
        LeaveAndComeBack();

        Find<EventSequencer>().Play(rewind: true);

        Collider2D stopped = Assert.Single(FindAll<Collider2D>(), wheel => !wheel.IsEnabled);
        Assert.Equal("LeftWheel", Find<MultiColliderData>().GetNameByCollider(stopped));
        Assert.Null(Find<MultiColliderData>().GetColliderByName("left", strict: true)); // only the whole name would do
    }

    [Fact]
    public void A_component_is_looked_for_where_the_steps_lead_and_a_manager_is_found_without_them()
    {
        SpriteRenderer shelf = new GameObject("Shelf").AddComponent<SpriteRenderer>();
        DynamicGetComponent getter = Build(() => new GameObject("Book", shelf.Transform).AddComponent<DynamicGetComponent>());
        getter.serializableType = typeof(SpriteRenderer);
        Assert.Null(getter.GetObject()); // the book itself has none

        getter.getComponentIn = SearchIn.Parent;
        Assert.Same(shelf, getter.GetObject());

        getter.getComponentIn = SearchIn.Self;
        getter.hierarchyExplorers = [new ModuleHierarchyExplorer()]; // leads one step up by default, from the book to the shelf
        Assert.Same(shelf, getter.GetObject());

        getter.SetTarget(null); // there is nowhere to begin
        Assert.Null(getter.GetObject());

        getter.getComponentIn = SearchIn.Runner; // which has the managers of the game
        getter.serializableType = typeof(RoomManager);
        Assert.Same(Rooms, getter.GetObject());
    }

    [Fact]
    public void A_reference_finds_its_component_while_that_exists()
    {
        var id = Guid.NewGuid();
        SpriteRenderer lamp = new GameObject("Lamp").AddComponent<SpriteRenderer>();
        lamp.GameObject.AddComponent<CrossSceneIdentifier>().Guid = id;
        DynamicGetReference getter = new GameObject("Switch").AddComponent<DynamicGetReference>();
        getter.crossSceneReference = new CrossSceneReference(id);
        getter.serializableType = typeof(SpriteRenderer);

        Assert.Same(lamp, getter.GetObject());
        Object.DestroyNow(lamp.GameObject);
        Assert.Null(getter.GetObject());
    }

    private static MultiColliderData.Module Wheel(string name) =>
        new() { name = name, collider = new GameObject(name).AddComponent<CircleCollider2D>() };
}
