using System.Text.RegularExpressions;

namespace Play;

/// <summary>Tests that a place looks the same after it was saved and loaded.</summary>
public partial class SavingTests : PlaceTest
{
    /// <summary>Matches the differences that are no faults.</summary>
    private static readonly Regex _expectedDifferences = new(string.Join('|',
    [
        // A save notes how far movements had got.
        @"\.tween(Start|Saved)Time: was",
        @"\.startTime: was",
        @"\.saved(Progress|Time|Delay): was",

        // A save notes its time, gives numbers to objects, and leaves out the empty lists of a wired event.
        @"\._lastSaved: was",
        @"\._runtimeIdentifier: was",
        @"(Parameters|m_keys|m_values): was 0 long",

        // Arms that swing in a boat begin anew.
        @"Limbs\.moveDelta: was",

        // Some parts of people are switched off until they get up: the arms and hat of somebody in bed, and a hand of a fire engine's
        // driver.
        @"/Bed/.*/Arm \w+:Transform",
        @"/Bed/.*/Hat Socket(/|:Socket\.firstStart)",
        @"/Fire engine/Cabin/Seat/.*/Hand Right Socket:Socket\.firstStart",

        // At each visit, a door with digits has another code, a robot begins another game, and other cars wait to be served.
        @"\.currentDigitPin: was",
        @"/Figures sign/Lettering:TextMesh",
        @"/Robot/Belly/Field",
        @":CarService\.previewCars",
        @"/Yard/Cars/",

        // Fish swim another way, and clocks have gone on.
        @"/Fish tank/Water/",
        @"individualFishes.*isMoving: was",
        @"/(Toadstool clock/clock|Lost watch/watch)-hand",
    ]));

    [Theory, MemberData(nameof(EveryPlace))]
    public void A_place_comes_back_from_its_file_as_it_was_left(string name)
    {
        Enter(name);
        WorldSnapshot arrived = Snapshot();
        Tick(7);
        WorldSnapshot soonAfter = Snapshot();
        Tick(31);
        WorldSnapshot left = Snapshot();

        Restart();
        WorldSnapshot loaded = Snapshot();

        // What changes by itself within these 38 ticks isn't compared, because it has gone on since. Two comparisons find it: something
        // that swings may be back where it was after 38 ticks.
        HashSet<string> restless = [.. arrived.DifferencesTo(soonAfter).Concat(arrived.DifferencesTo(left)).Select(ComponentOf)];
        AssertNone(left.DifferencesTo(loaded)
            .FindAll(line => !restless.Contains(ComponentOf(line)) && !_expectedDifferences.IsMatch(line)));

        AssertSaveEnds();
    }

    private static WorldSnapshot Snapshot() => new(
        from top in SaveScene.GetComponents<Transform>(includeInactive: true) where top.Parent is null select top.GameObject);

    /// <summary>Returns the first part of a difference such as <c>/Kitchen/Fridge:SpriteRenderer._color: was red, is blue</c>.</summary>
    private static string ComponentOf(string difference) => Component().Match(difference).Value;

    [GeneratedRegex(@"^[^:]*:\w*")]
    private static partial Regex Component();

    /// <summary>
    /// Checks that the game saves the place only a few times when it goes to the background. It would save again and again if a component
    /// started something at each save.
    /// </summary>
    private void AssertSaveEnds()
    {
        const int MOST_SAVES = 4;
        int saves = 0;
        Rooms.OnRoomBeforeSave += _ => saves++;
        Game.Pause();
        Assert.True(saves <= MOST_SAVES, "Something starts anew at each save. Let it start in AfterPause.");
    }
}
