namespace Core.Tests;

/// <summary>
/// Tests copies of characters, called clones. If two rooms have each saved a copy, only the newest one stays in the world. The last test is
/// about a lift's cabin, which two rooms share.
/// </summary>
public class CloneTests : TravelTest
{
    [Fact]
    public void Of_each_character_the_copy_saved_last_stays_and_those_without_a_tag_are_left_alone()
    {
        // "older" is saved before "newest", and the others never.
        BuildClone("newest", "Mia");
        BuildClone("older", "Mia").UpdateLastSaved();
        BuildClone("never saved", "Mia");
        BuildClone("another", "Leo");
        BuildClone("nameless", null);
        BuildClone("nameless too", null);
        Find<CharacterClone>("newest").UpdateLastSaved();

        new ClonesHandler(Rooms).HandleClones();

        Assert.Equal(["newest", "another", "nameless", "nameless too"], FindAll<CharacterClone>().Select(clone => clone.Name));
    }

    [Fact]
    public void A_copy_keeps_the_app_that_made_it_and_the_time_of_its_room_s_last_save()
    {
        string maker = BuildClone("Mia", "Mia").BundleId;
        Device.AppIdentifier = "a.sister.app";
        DateTime before = Clock.LocalNow;
        LeaveAndComeBack(); // saves the room

        Assert.Equal(maker, Find<CharacterClone>().BundleId);
        Assert.InRange(Find<CharacterClone>().LastSaved, before, Clock.LocalNow);
    }

    [Fact]
    public void What_an_outdated_copy_held_can_be_sent_to_the_entrance()
    {
        CharacterClone older = BuildClone("older", "Mia");
        CharacterClone newer = BuildClone("newer", "Mia");
        newer.UpdateLastSaved();
        Socket hand = Build(() => Things.AddSocket(0, 0, name: "Hand"));
        hand.Transform.SetParent(older.Transform);
        hand.TryToReceive(Teddy.GameObject);
        WaitSeconds(1);

        new ClonesHandler(Rooms).DestroyOlderClones([newer, older], destroySocketItems: false);

        // The entrance is outside. The teddy arrives there in the middle of the view, and loses the mark of things that are sent there.
        GoTo(World.Outside);
        Assert.Equal(Camera.Main!.Transform.X, Teddy.Transform.X);
        Assert.Empty(FindAll<CloneRespawnDummy>());
    }

    [Fact]
    public void A_lift_shows_its_placeholder_until_a_cabin_was_saved_elsewhere()
    {
        // At home, no cabin was saved yet, so that the lift has its placeholder. That is saved, and is the cabin outside, too.
        var found = new List<string?>();
        StartNewWorldWith(home: () => BuildLift("Home cabin"), outside: () => BuildLift("Outside cabin"));
        GoTo(World.Outside);
        Assert.Equal(["Home cabin", "Home cabin"], found);
        Assert.Equal("Home cabin", Assert.Single(Find<IntergameRoomTransferHandler>().Transform.Children).Name);

        void BuildLift(string placeholderName)
        {
            IntergameRoomTransferHandler lift = new GameObject("Lift").AddComponent<IntergameRoomTransferHandler>();
            lift.shareable = new ShareableRoomTag { Name = "Lift" };
            lift.OnShareableFound += cabin => found.Add(cabin?.Name);
            Shareable placeholder = new GameObject(placeholderName, lift.Transform).AddComponent<ElevatorShareable>();
            _ = new GameObject("Load", placeholder.Transform); // a cabin without parts would not be used in the other room
        }
    }

    private CharacterClone BuildClone(string name, string? characterName) => Build(() =>
    {
        CharacterClone clone = new GameObject(name).AddComponent<CharacterClone>();
        clone.characterTag = characterName is null ? null : new CharacterTag { Name = characterName };
        return clone;
    });
}
