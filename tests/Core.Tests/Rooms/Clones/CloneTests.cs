namespace Core.Tests;

/// <summary>Tests that of several saved copies of a character, called clones, only the newest stays in the world.</summary>
public class CloneTests : TravelTest
{
    [Fact]
    public void Of_each_character_the_copy_saved_last_stays_and_those_without_a_tag_are_left_alone()
    {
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
        LeaveAndComeBack();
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
        GoTo(World.Outside);
        Assert.Equal(Camera.Main!.Transform.X, Teddy.Transform.X);
        Assert.Empty(FindAll<CloneRespawnDummy>());
    }

    [Fact]
    public void A_lift_shows_its_placeholder_until_a_cabin_was_saved_elsewhere()
    {
        var found = new List<string?>();
        StartNewWorldWith(home: () => BuildLift("Home cabin"), outside: () => BuildLift("Outside cabin"));
        GoTo(World.Outside);
        Assert.Equal(["Home cabin", "Home cabin"], found);
        Assert.Equal("Home cabin", Assert.Single(Find<IntergameRoomTransferHandler>().Transform.Children).Name);

        void BuildLift(string cabinName)
        {
            IntergameRoomTransferHandler lift = new GameObject("Lift").AddComponent<IntergameRoomTransferHandler>();
            lift.shareable = new ShareableRoomTag { Name = "Lift" };
            lift.OnShareableFound += cabin => found.Add(cabin?.Name);
            Shareable cabin = new GameObject(cabinName, lift.Transform).AddComponent<ElevatorShareable>();
            _ = new GameObject("Load", cabin.Transform);
        }
    }

    private CharacterClone BuildClone(string name, string? characterName) => Build(() =>
    {
        CharacterClone clone = new GameObject(name).AddComponent<CharacterClone>();
        clone.characterTag = characterName is null ? null : new CharacterTag { Name = characterName };
        return clone;
    });
}
