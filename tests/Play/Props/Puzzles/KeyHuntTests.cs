using Content;
using Content.Puzzles;
using Framework.Extensions;

namespace Play;

/// <summary>
/// The hunt for five keys, which are hidden in five places. Only one of them can be found at a time. When the child takes it, the next one
/// appears in its place.
/// </summary>
public class KeyHuntTests : PlaceTest
{
    private static readonly HiddenKey[] _keys =
        [HiddenKeys.Red, HiddenKeys.Yellow, HiddenKeys.Green, HiddenKeys.Blue, HiddenKeys.Pink];

    private static KeyManager Hunt => Find<KeyManager>();

    /// <summary>The key that can be found now; null once all were taken.</summary>
    private static HiddenKey? CurrentKey
    {
        get
        {
            if (Hunt.GetGeneratedKey() is not { } current) return null;
            string scene = current.sceneReference.GetSceneName;
            return _keys.Single(key => key.Place.Value.SaveHierarchy.GetSceneName == scene);
        }
    }

    [Fact]
    public void One_key_after_the_other_is_found_in_its_place_also_after_a_restart()
    {
        AwaitAnyRoom();
        List<HiddenKey> found = [];
        while (CurrentKey is { } key)
        {
            Assert.DoesNotContain(key, found);

            // No key that is still to be found appears in another place.
            Enter(PlaceWithout(key));
            Assert.DoesNotContain(All<Draggable>(), toy => _keys.Except(found).Any(each => each.Name == toy.Name));

            Enter(key.Place);
            if (found.Count == 2) Restart(); // once, in the middle of the hunt
            Carry(Toy(key.Name), Toy(key.Name).Transform.PositionXY + new Vector2(0.5f, 0)); // a short way will do
            found.Add(key);
            LeaveAndComeBack();
            Assert.True(Toy(key.Name).GameObject.IsActiveInHierarchy);
        }
        Assert.Equal(_keys.Length, found.Count);

        // The hunt is over until the child resets the world.
        RestartGame();
        AwaitAnyRoom();
        Assert.Null(CurrentKey);
        Rooms.ResetAllRooms();
        Assert.NotNull(CurrentKey);
    }

    [Fact]
    public void A_key_that_counts_as_taken_but_still_lies_hidden_is_shown()
    {
        AwaitAnyRoom();
        HiddenKey key = CurrentKey!;
        Hunt.GetGeneratedKey()!.hasBeenTapped = true;
        Enter(key.Place);
        Assert.True(Toy(key.Name).GameObject.IsActiveInHierarchy);
    }

    [Fact]
    public void A_key_that_was_carried_off_before_the_hunt_began_holds_up_no_other()
    {
        AwaitAnyRoom();
        HiddenKey key = CurrentKey!;
        Enter(key.Place);

        // Not by a finger, which would take the key as a part of the hunt.
        Rooms.CurrentRoom!.RoomSaver.MoveGameObjectToRoom(Toy(key.Name).GameObject, PlaceWithout(key).Value);
        LeaveAndComeBack();
        Assert.NotEqual(key, CurrentKey);
    }

    /// <summary>Returns the place of another key.</summary>
    private static PlaceDefinition PlaceWithout(HiddenKey key) => _keys.First(other => other != key).Place;
}
