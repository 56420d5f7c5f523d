using Content.Puzzles;
using Framework.Extensions;

namespace Play;

public class KeyHuntTests : PlaceTest
{
    private static readonly HiddenKey[] _keys =
        [HiddenKeys.Red, HiddenKeys.Yellow, HiddenKeys.Green, HiddenKeys.Blue, HiddenKeys.Pink];

    private static KeyManager Hunt => Find<KeyManager>();

    private static HiddenKey? Waiting => Hunt.GetGeneratedKey() is { } key
        ? _keys.Single(each => each.Place.Value.SaveHierarchy.GetSceneName == key.sceneReference.GetSceneName)
        : null;

    [Fact]
    public void One_key_after_the_other_is_found_in_its_place_also_after_a_restart()
    {
        AwaitAnyRoom();
        List<HiddenKey> found = [];
        while (Waiting is { } key)
        {
            Assert.DoesNotContain(key, found);
            Enter(_keys.First(other => other != key).Place);
            Assert.DoesNotContain(All<Draggable>(), toy => _keys.Except(found).Any(each => each.Name == toy.Name));

            Enter(key.Place);
            if (found.Count == 2) Restart();
            Carry(Toy(key.Name), Toy(key.Name).Transform.PositionXY + new Vector2(0.5f, 0));
            found.Add(key);
            LeaveAndComeBack();
            Assert.True(Toy(key.Name).GameObject.IsActiveInHierarchy);
        }
        Assert.Equal(_keys.Length, found.Count);

        RestartGame();
        AwaitAnyRoom();
        Assert.Null(Waiting);
        Rooms.ResetAllRooms();
        Assert.NotNull(Waiting);
    }

    [Fact]
    public void A_key_that_counts_as_taken_but_still_lies_hidden_is_shown()
    {
        AwaitAnyRoom();
        HiddenKey key = Waiting!;
        Hunt.GetGeneratedKey()!.hasBeenTapped = true;
        Enter(key.Place);
        Assert.True(Toy(key.Name).GameObject.IsActiveInHierarchy);
    }

    [Fact]
    public void A_key_that_was_carried_off_before_the_hunt_began_holds_up_no_other()
    {
        AwaitAnyRoom();
        HiddenKey key = Waiting!;
        Enter(key.Place);
        Rooms.CurrentRoom!.RoomSaver.MoveGameObjectToRoom(Toy(key.Name).GameObject, _keys.First(other => other != key).Place.Value);
        LeaveAndComeBack();
        Assert.NotEqual(key, Waiting);
    }
}
