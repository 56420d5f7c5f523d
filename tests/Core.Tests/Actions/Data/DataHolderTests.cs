using Framework.Extensions;
using static Framework.Extensions.DataHolderInt;

namespace Core.Tests;

/// <summary>
/// Data holders keep values of one type for a thing, such as texts, numbers or colours. Content reads and changes them by wiring.
/// </summary>
public class DataHolderTests : FrameworkTest
{
    [Fact]
    public void The_wand_takes_a_colour_from_what_it_touches()
    {
        DataHolderColor wand = AddHolder<DataHolderColor>("Wand");
        DataHolderColor flower = AddHolder<DataHolderColor>("Flower");
        flower.values = [Color.Red, new Color(0.501f, 0, 0)];
        DataHolderColor shown = AddHolder<DataHolderColor>("Shown");
        wand.WireTransferred(color => shown.SetValue(color, 0, add: true));

        DataHolderInt stone = AddHolder<DataHolderInt>("Stone"); // has no colour to give
        wand.TransferValue(stone.Transform, 0, saveValue: true, saveToIndex: DataHolderColor.APPEND);
        wand.TransferValue(flower.Transform, 0, saveValue: false, saveToIndex: DataHolderColor.APPEND);
        Assert.Equal([Color.Red], shown.values);
        Assert.Empty(wand.values);

        wand.TransferRandomValue(flower.Transform, saveValue: true, saveToIndex: DataHolderColor.APPEND);
        Assert.True(wand.ValueExists(new Color(0.5f, 0, 0))); // the flower's other colour, but for rounding
        Assert.False(wand.ValueExists(Color.Red));
    }

    [Theory]
    [InlineData(3, 5, 0, ClampType.Clamp, 5, 1)] // stops at the end; the bounds may come in either order
    [InlineData(3, 5, 0, ClampType.Loop, 0, 1)] // begins again at the other end
    [InlineData(-5, 0, 5, ClampType.Loop, 5, 1)]
    [InlineData(3, 0, 5, ClampType.PingPong, 5, -1)] // stops at the end, and turns round
    [InlineData(2_000_000_000, 0, 5, ClampType.PingPong, 5, -1)]
    [InlineData(-1, 0, 5, ClampType.PingPong, 3, 1)] // stays within the bounds
    [InlineData(1, 2, 2, ClampType.Clamp, 2, 1)]
    public void A_count_from_four_stays_within_its_bounds(
        int step, int clampMin, int clampMax, ClampType type, int expected, int expectedDirection)
    {
        DataHolderInt count = AddHolder<DataHolderInt>("Count");
        count.values = [4];

        count.IncrementAndClampValue(0, step, clampMin, clampMax, type);

        Assert.Equal(expected, count.values[0]);
        Assert.Equal(expectedDirection, count.direction);
    }

    [Fact]
    public void Flags_are_counted_turned_over_and_drawn()
    {
        DataHolderBool flags = AddHolder<DataHolderBool>("Flags");
        Assert.True(flags.CheckAllTrue()); // there is no flag yet, and so none that is false
        Assert.False(flags.CheckAnyTrue());

        flags.values = [true, true, false];
        Assert.False(flags.CheckAtLeastTrue(1)); // in spite of its name, this asks whether at most one is true

        flags.SwitchValue(9, all: true); // turns all flags over; the index doesn't count
        Assert.True(flags.CheckAtLeastTrue(1));

        flags.SwitchValue(0, all: false);
        Assert.Equal([true, false, true], flags.values);

        flags.SetOneRandomTrue();
        Assert.Single(flags.values, flag => flag);
    }

    [Fact]
    public void Texts_are_found_whole_or_by_a_part_and_tags_by_their_name()
    {
        DataHolderString texts = AddHolder<DataHolderString>("Words");
        texts.values = ["Kettle"];
        Assert.False(texts.ValueExists("kett"));
        Assert.True(texts.ValueExists("kett", contains: true));

        DataHolderKeyTag tags = AddHolder<DataHolderKeyTag>("Tags");
        tags.values = [new KeyTag { Name = "Bone" }];
        Assert.True(tags.ValueExists(new KeyTag { Name = "Bone" }));
    }

    [Fact]
    public void Parts_are_switched_and_placed_by_number_and_lost_ones_are_skipped()
    {
        DataHolderTransform parts = AddHolder<DataHolderTransform>("Parts");
        Transform first = new GameObject("First").Transform;
        Transform lost = new GameObject().Transform;
        Transform third = new GameObject().Transform;
        parts.values = [first, lost, third];
        Object.DestroyNow(lost.GameObject);

        parts.SetActiveExclusive(2, active: true); // hides all parts but the third
        parts.SetPosition(0, new Vector2(1, 2), local: false);
        parts.SetFreeScale(1, Vector2.One, local: true); // of the lost part, and must not fail

        Assert.False(first.GameObject.IsActiveSelf);
        Assert.True(third.GameObject.IsActiveSelf);
        Assert.Equal(new Vector3(1, 2, 0), first.Position);
    }

    [Fact]
    public void Points_know_which_is_nearest_and_furthest()
    {
        DataHolderVector2 points = AddHolder<DataHolderVector2>("Points");
        points.values = [new(3, 0), new(1, 0), new(-3, 0)];

        Assert.Equal(new Vector2(1, 0), points.GetClosest(points.Transform));
        Assert.Equal(new Vector2(3, 0), points.GetFurthest(points.Transform));
        Assert.Equal(Vector2.Zero, points.GetClosest(null));
        Assert.True(points.IsInRange(1, range: 1, null));
        Assert.False(points.IsInRange(0, range: 1, null));
    }

    [Fact]
    public void The_next_sound_is_heard()
    {
        DataHolderAudio sounds = AddHolder<DataHolderAudio>("Sounds");
        sounds.values = [Silence.Clip("A"), Silence.Clip("B")];

        sounds.PlayNext(volume: 1, is3D: true, lockIt: false);
        Tick();

        Assert.Equal("B", Assert.Single(FindAll<AudioSource>(), source => source.IsPlaying).Clip!.Name);
    }

    private T AddHolder<T>(string name) where T : Component => Build(() => new GameObject(name).AddComponent<T>());
}
