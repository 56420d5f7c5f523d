/*
 * Checks a liquid vessel by letting frames or seconds pass and comparing its amount, fill level,
 * colour and auto-change flag with worked values. The vessel tests get their objects from one
 * builder, which sets the starting fields before activation. The last test instead drives a plain
 * container that moves on only when its update is called by hand.
 */
using Framework.Extensions;

namespace Core.Tests;

/// <summary>Tests the vessels from which a child pours and drinks. A plain vessel holds an amount of 0.5.</summary>
public class LiquidItemTests : SocketTest
{
    [Fact]
    public void It_starts_with_the_capacity_of_its_class_and_tells_only_of_changes()
    {
        // Asks for 1, twice the capacity, so the amount of 0.5 below shows that the start value is
        // limited.
        LiquidItem vessel = BuildVessel(amount: 1);
        List<string> events = [];
        vessel.OnBecameFull += _ => events.Add("full");
        vessel.OnBecameEmpty += _ => events.Add("empty");
        // The handlers are already attached, so a "full" raised at the start would appear in the
        // final list.
        Tick(2);
        Assert.Equal((0.5f, 0.5f, 1), (vessel.Volume, vessel.Amount, vessel.Percent));

        // Two assignments at the bottom give one "empty", and 0.4995 reads back as 0.5: so close
        // to the top counts as full.
        vessel.Amount = 0.0005f;
        vessel.Amount = 0;
        vessel.Amount = 0.4995f;
        Assert.Equal(["empty", "full"], events);
        Assert.Equal(0.5f, vessel.Amount);
    }

    [Fact]
    public void Colours_mix_by_their_volumes_and_a_supply_keeps_its_own()
    {
        LiquidItem white = BuildVessel(0.25f, Color.White);
        LiquidItem empty = BuildVessel(0);
        LiquidItem milk = BuildVessel(0.25f, Color.White, keepsColor: true);
        foreach (LiquidItem vessel in new LiquidItem[] { white, empty, milk })
            vessel.ChangeAmount(0.25f / Time.Delta, Color.Red); // pours 0.25 in this frame

        // Equal volumes give red a weight of 0.25 / (0.25 + 0.25) = 0.5; in the empty vessel it is
        // 0.25 / 0.25 = 1.
        Assert.True(Maths.Approximately(Color.Lerp(Color.White, Color.Red, 0.5f), white.GetColor()));
        Assert.True(Maths.Approximately(Color.Red, empty.GetColor()));
        Assert.Equal(Color.White, milk.GetColor());
    }

    [Fact]
    public void It_fills_and_empties_by_itself_and_then_stops()
    {
        LiquidItem vessel = BuildVessel(0);
        Tick();
        vessel.StartAutoFill();
        WaitSeconds(1);
        Assert.Equal(0.25f, vessel.Amount, 0.02f);

        // At 0.25 a second the vessel is full after 2 seconds, and 2.5 have now passed.
        WaitSeconds(1.5f);
        Assert.Equal((1, false), (vessel.Percent, vessel.shouldAutoChangeAmount));
        vessel.StartAutoFill();
        Assert.False(vessel.shouldAutoChangeAmount);

        vessel.StartAutoEmpty();
        WaitSeconds(2.5f);
        Assert.Equal((0, false), (vessel.Percent, vessel.shouldAutoChangeAmount));
    }

    [Fact]
    public void A_container_refills_step_by_step_and_tells_of_its_bounds()
    {
        int full = 0;
        var container = new SimpleContainer { maximum = 3, refillAmount = 1, refillPeriod = 2, lastRefill = Time.Now };
        container.OnFull += () => full++;
        List<float> levels = [];
        for (int second = 0; second < 9; second++)
        {
            // Slightly over a second, so that every second check falls just past the period of 2:
            // at 2.02, 4.04 and 6.06 seconds.
            WaitSeconds(1.01f);
            container.Update();
            levels.Add(container.Current);
        }
        Assert.Equal([0, 1, 1, 2, 2, 3, 3, 3, 3], levels);

        // The excess is cut to 3, and OnFull stays at one call because the container was full
        // already.
        container.Current = 5;
        Assert.Equal((3, 1, 1, true), (container.Current, container.Percent, full, container.isFull));
    }

    private static LiquidItem BuildVessel(float amount, Color color = default, bool keepsColor = false)
    {
        // Stays inactive until the fields are set, so that activation finds the given values.
        var holder = new GameObject("Vessel") { IsActiveSelf = false };
        LiquidItem vessel = holder.AddComponent<LiquidItem>();
        vessel.amount = amount;
        vessel.currentColor = color;
        vessel.constantColor = keepsColor;
        holder.IsActiveSelf = true;
        return vessel;
    }
}
