/*
 * Destroys a toy in several ways and checks when, where and in what state it returns. The
 * constructor gives it a shelf as its first holder and an interval of 2 seconds, and the waits in
 * the tests are chosen around that: 1.8 is too early, 2.2 falls within the growing, and 3 is past
 * it. The growing shows in the scale of the toy's first child, not of the toy itself.
 */
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// A thing that is thrown away, eaten or broken comes back after a while: it grows in its first holder, which is a shelf here. If that is
/// gone, it comes back in another holder that was named for this case.
/// </summary>
public class RespawnTests : FrameworkTest
{
    private readonly PlacementCollider _floor;
    private readonly PlacementCollider _shelf;
    private readonly Draggable _toy;

    public RespawnTests()
    {
        _floor = Build(() => AddFloor());
        _shelf = Build(() => AddShelf(3, 3));
        _toy = Build(() => AddToy(3, 3.5f, on: _shelf));
        _toy.respawnInterval = 2; // seconds
    }

    [Fact]
    public void Thrown_away_it_grows_back_in_its_first_place_and_can_be_taken_again()
    {
        int respawns = 0;
        _toy.onRespawned += _ => respawns++;
        Zone bin = Build(() => AddZone(8, 2));
        bin.onDraggableDrop += (_, drag) => drag.draggable.DestroyMe();

        Drag(new Vector2(3, 3.5f), new Vector2(8, 2));
        WaitSeconds(1.8f);
        Assert.False(_toy.GameObject.IsActiveSelf);

        WaitSeconds(1);
        Assert.Equal((1, false), (respawns, _toy.IsRespawning));
        AssertNear(Vector3.One, _toy.Transform.GetChild(0).LocalScale);
        Assert.True(_shelf.IsHoldingMe(_toy.GameObject));
        FingerDown(3, 3.5f);
        Assert.True(_toy.IsInHand);
    }

    [Fact]
    public void Away_from_home_it_is_marked_as_waiting_and_comes_back_in_an_alternate_holder()
    {
        // The first entry names nothing and has to be skipped, so the floor is reached as the
        // second choice.
        _toy.alternateParentsIdentifiers = [new RComponent(), new RComponent(_floor)];
        // Without this the toy would be destroyed together with the shelf that holds it.
        _toy.SetNullParent();
        Object.DestroyNow(_shelf.GameObject);
        _toy.DestroyMe();
        Assert.True(_toy.IsRespawning);

        WaitSeconds(3);
        Assert.True(_toy.GameObject.IsActiveSelf && _floor.IsHoldingMe(_toy.GameObject));
    }

    [Fact]
    public void A_forced_respawn_leaves_nothing_pending()
    {
        int returns = 0;
        _toy.onBeforeRespawned += _ => returns++;

        _toy.DestroyMe();
        _toy.TryToRespawn(force: true);
        Assert.Equal((true, false), (_toy.GameObject.IsActiveSelf, _toy.IsRespawning));
        // Waits past the 2 seconds, so a timed return that was still pending would raise the count
        // to 2.
        WaitSeconds(3);
        Assert.Equal(1, returns);
    }

    [Fact]
    public void It_waits_until_its_socket_is_free()
    {
        Socket hook = Build(() => AddSocket(8, 4));
        DraggableSocketHandler other = Build(() => AddToyForSockets(6, 1, on: _floor));
        // The toy gets the hook's own tag, so that it fits there and the occupied hook is the one
        // thing that holds it back.
        Build(() => _toy.GameObject.AddComponent<DraggableSocketHandler>().tagData = [new(hook.tags[0])]);
        _toy.SetOriginalParent(hook);
        hook.HoldMe(other.GameObject);

        _toy.DestroyMe();
        WaitSeconds(3);
        Assert.False(_toy.GameObject.IsActiveSelf);
        // Dragging the other thing away frees the hook. The interval has long passed, so the toy
        // is back without a further wait.
        Drag(other.Transform.PositionXY, new Vector2(11, 2));
        Assert.True(_toy.GameObject.IsActiveSelf && hook.IsHoldingMe(_toy.GameObject));
    }

    [Fact]
    public void A_save_does_not_catch_it_half_grown()
    {
        _toy.DestroyMe();
        WaitSeconds(2.2f);
        Assert.InRange(_toy.Transform.GetChild(0).LocalScale.X, 0.05f, 0.95f);

        // Pausing has to finish the growth at once: full scale, and a body that is simulated
        // again.
        Game.Pause();
        AssertNear(Vector3.One, _toy.Transform.GetChild(0).LocalScale);
        Assert.True(_toy.draggableRigidbody2D.IsSimulated);
    }

    [Fact]
    public void Its_home_is_found_again_in_the_same_file_or_later_in_another()
    {
        using var store = new SaveStore();
        _toy.alternateParentsIdentifiers = [new RComponent(_floor)];
        // Both are saved while they still exist, and the toy goes into the shelf's file as its
        // child. Its alternate holder is in the other file, so that reference keeps its identifier
        // and finds nothing until the floor is loaded.
        byte[] shelfFile = store.Save(_shelf.GameObject);
        byte[] floorFile = store.Save(_floor.GameObject);
        Object.DestroyNow(_shelf.GameObject);
        Object.DestroyNow(_floor.GameObject);

        GameObject shelf = store.Load(shelfFile)[0];
        Draggable toy = shelf.GetComponentBelow<Draggable>(includeInactive: true)!;
        Assert.Same(shelf.GetComponent<PlacementCollider>(), toy.OriginalParent!.FindStoredComponent(null));
        RComponent alternate = toy.alternateParentsIdentifiers[0];
        Assert.True(alternate.HasIdentifier);
        Assert.Null(alternate.FindStoredComponent(store.Database));

        GameObject floor = store.Load(floorFile)[0];
        Assert.Same(floor.GetComponent<PlacementCollider>(), alternate.FindStoredComponent(store.Database));
    }
}
