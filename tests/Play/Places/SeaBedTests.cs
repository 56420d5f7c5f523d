using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

public class SeaBedTests() : PlaceTest(SeaBed.Definition)
{
    private const float TAIL_CHANGE_SECONDS = 2.5f;

    private static string TailOf(string name) => Person(name).GetComponentBelow<CharacterFishTail>(includeInactive: true)!.Name;

    [Fact]
    public void The_booth_gives_whoever_sits_in_it_tail_after_tail_that_nobody_else_wears()
    {
        HashSet<string> worn = [TailOf("Melusine")];
        foreach (string button in new string[] { "tail-booth-button-right", "tail-booth-button-right", "tail-booth-button-left" })
        {
            string before = TailOf("Melusine");
            Tap(button);
            Assert.Null(Reach.FindTouchableSpot(Toy("Melusine"))); // the booth is shut while it works
            WaitSeconds(TAIL_CHANGE_SECONDS);
            Assert.NotEqual(before, TailOf("Melusine"));
            Assert.DoesNotContain(TailOf("Melusine"), (new string[] { "Undine", "Halvar", "Kailani", "Corin", "Nerida" }).Select(TailOf));
            worn.Add(TailOf("Melusine"));
        }
        Assert.True(worn.Count > 1);

        string chosen = TailOf("Melusine");
        Tap("tail-booth-button-right");
        LeaveAndComeBack(); // in the middle of a change
        Assert.Equal(chosen, TailOf("Melusine"));
        Tap("tail-booth-button-right");
        WaitSeconds(TAIL_CHANGE_SECONDS);
        Assert.NotEqual(chosen, TailOf("Melusine"));
    }

    [Fact]
    public void Whoever_is_shut_into_a_clam_has_one_tail_however_often_the_child_leaves()
    {
        Tap("Open/clam-rose-open-front");
        for (int visit = 0; visit < 2; visit++) LeaveAndComeBack();
        Tap("Clam/clam-rose-closed");
        Assert.Single(Part<Transform>("Guppy/Picture").Children, part => part.Name == TailOf("Guppy"));
    }

    [Fact]
    public void A_small_fish_pops_up_behind_the_turtle_again_and_again_and_stays_longer_for_a_finger()
    {
        Clickable fish = Part<Clickable>("Hide-and-seek/pop-fish-1");
        for (int round = 0; round < 3; round++)
        {
            WaitUntil(() => fish.IsEnabled, maxSeconds: 2.5f);
            for (int touch = 0; touch < 8; touch++)
            {
                WaitSeconds(0.4f);
                Assert.True(fish.IsEnabled);
                Press(fish).Up();
            }
            WaitUntil(() => !fish.IsEnabled, maxSeconds: 4);
        }
    }

    [Fact]
    public void If_all_tails_are_worn_the_booth_offers_any_but_ones_own_and_a_doll_can_always_get_out()
    {
        CorvelleManager manager = ManagerRunner.Find<CorvelleManager>()!;
        CharacterFishTail[] allTails = manager.corvelleManagerData!.normalFishTails;
        string[] wornTails = [TailOf("Undine"), TailOf("Melusine")];
        manager.corvelleManagerData.normalFishTails = [.. wornTails.Select(name => allTails.First(tail => tail.Name == name))];
        string before = TailOf("Melusine");
        Tap("tail-booth-button-left");
        WaitSeconds(TAIL_CHANGE_SECONDS);
        Assert.Equal(TailOf("Undine"), TailOf("Melusine"));
        Assert.NotEqual(before, TailOf("Melusine"));

        Carry(Toy("Melusine"), 1000, 660);
        Carry(Toy("octopus"), Part<Socket>("Tail booth/Seat"));
        Tap("tail-booth-button-left");
        WaitSeconds(TAIL_CHANGE_SECONDS);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("octopus")));
    }
}
