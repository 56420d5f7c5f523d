using System.Text.RegularExpressions;

namespace Play;

public partial class SavingTests : PlaceTest
{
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

        // What moves by itself is further on by now.
        HashSet<string> restless = [.. arrived.DifferencesTo(soonAfter).Concat(arrived.DifferencesTo(left)).Select(ComponentOf)];
        AssertNone(left.DifferencesTo(loaded)
            .FindAll(line =>
                !restless.Contains(ComponentOf(line)) && !Bookkeeping().IsMatch(line) && !SwitchedOffBySeat().IsMatch(line)
                && !DrawnAnew().IsMatch(line)));

        int told = 0;
        Rooms.OnRoomBeforeSave += _ => told++;
        Game.Pause();
        Assert.True(told < 5, "Something there never comes to rest: it begins anew at each save, and not in AfterPause.");
    }

    private static WorldSnapshot Snapshot() => new(
        from top in SaveScene.GetComponents<Transform>(includeInactive: true) where top.Parent is null select top.GameObject);

    private static string ComponentOf(string difference) => Component().Match(difference).Value;

    [GeneratedRegex(@"^[^:]*:\w*")]
    private static partial Regex Component();

    /// <summary>A sleeper's arms and hat with its place, and a driver's outer hand, are switched off until they get up.</summary>
    [GeneratedRegex(
        @"/Bed/.*/(Arm \w+:Transform|Hat Socket(/|:Socket\.firstStart))|/Fire engine/Cabin/Seat/.*/Hand Right Socket:Socket\.firstStart")]
    private static partial Regex SwitchedOffBySeat();

    /// <summary>
    /// At each visit a door with digits has another code, a robot begins another game, other cars wait to be served, a fish
    /// swims another way, and a clock has gone on.
    /// </summary>
    [GeneratedRegex(
        @"\.currentDigitPin: was|/Figures sign/Lettering:TextMesh|/Robot/Belly/Field|/Fish tank/Water/" +
        @"|:CarService\.previewCars|/Yard/Cars/|individualFishes.*isMoving: was|/(Toadstool clock/clock|Lost watch/watch)-hand")]
    private static partial Regex DrawnAnew();

    /// <summary>
    /// What a save itself changes: it notes how far runs had got, and leaves a wire's empty lists out. Nor are arms that swing in
    /// a boat brought back.
    /// </summary>
    [GeneratedRegex(
        @"\.(tween(Start|Saved)Time|startTime|saved(Progress|Time|Delay)|_runtimeIdentifier|_lastSaved): was" +
        @"|(Parameters|m_keys|m_values): was 0 long|Limbs\.moveDelta: was")]
    private static partial Regex Bookkeeping();
}
