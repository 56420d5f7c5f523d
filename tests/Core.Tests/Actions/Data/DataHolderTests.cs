using Framework.Extensions;
using static Framework.Extensions.DataHolderInt;

namespace Core.Tests;

/// <summary>
/// Data holders keep values of one type for a thing, such as texts, numbers or colours. Content reads and changes them by wiring.
/// </summary>
public class DataHolderTests : FrameworkTest
{
    [Fact]
    public void The_robot_says_its_phrases_in_turn_and_keeps_its_place_after_leaving()
    {
        DataHolderString robot = AddTexts("Robot", "A", "B", "C");
        DataHolderString heard = AddTexts("Heard");
        robot.WireRequested(phrase => heard.AddValue(phrase, DataHolderString.APPEND));

        robot.GetValue();
        robot.GetValue();

        LeaveAndComeBack();
        Find<DataHolderString>("Robot").GetValue();
        Find<DataHolderString>("Robot").GetValue();

        Assert.Equal("B C A B", Find<DataHolderString>("Heard").Read());
    }

    [Fact]
    public void A_random_value_is_never_the_one_before_unless_it_is_the_only_one()
    {
        DataHolderString two = AddTexts("Two", "A", "B");
        DataHolderString one = AddTexts("One", "A");

        Assert.Equal("BABABA", string.Concat(Enumerable.Range(0, 6).Select(_ => two.GetRandomValue())));
        Assert.Equal("AA", one.GetRandomValue() + one.GetRandomValue());
        Assert.Null(AddTexts("None").GetRandomValue());
    }

    [Fact]
    public void Changes_raise_their_events_and_indexes_outside_the_list_do_nothing()
    {
        DataHolderString texts = AddTexts("Words", "A");
        DataHolderString diary = AddTexts("Diary");
        texts.ValueAdded.WritesIn(diary, "added");
        texts.ValueRemoved.WritesIn(diary, "removed");
        texts.ValueChanged.WritesIn(diary, "changed");
        texts.CountChanged.WritesIn(diary, "count");

        // There is only one text, so none of these calls has an effect.
        texts.SetValue("X", 1, add: false);
        texts.SetValue("X", 2, add: true);
        texts.SetValue("X", -1, add: true);
        texts.AddValue("X", -2);
        texts.RemoveValue(1);
        Assert.Null(texts.GetValue(5));
        Assert.Empty(diary.values);

        texts.SetValue("B", 1, add: true);
        texts.AddValue("C", 0);
        texts.SetValue("D", 1, add: true);
        texts.RemoveCurrentValue();
        Assert.Equal("D B", texts.Read());
        Assert.Equal("added count added count changed removed count", diary.Read());
    }

    [Theory]
    [InlineData(int.MaxValue, "C")]
    [InlineData(-7, "A")]
    public void Any_index_that_a_file_may_hold_leads_back_into_the_list(int saved, string next)
    {
        DataHolderString texts = AddTexts("Words", "A", "B", "C");
        texts.currentIndex = saved;

        Assert.Equal(next, texts.GetValue());
    }

    [Fact]
    public void The_wand_takes_a_colour_from_what_it_touches()
    {
        DataHolderColor wand = AddHolder<DataHolderColor>("Wand");
        DataHolderColor flower = AddHolder<DataHolderColor>("Flower");
        flower.values = [Color.Red, new Color(0.501f, 0, 0)];
        DataHolderColor shown = AddHolder<DataHolderColor>("Shown");
        wand.WireTransferred(color => shown.SetValue(color, 0, add: true));

        wand.TransferValue(AddHolder<DataHolderInt>("Stone").Transform, 0, saveValue: true, saveToIndex: DataHolderColor.APPEND);
        wand.TransferValue(flower.Transform, 0, saveValue: false, saveToIndex: DataHolderColor.APPEND);
        Assert.Equal([Color.Red], shown.values);
        Assert.Empty(wand.values);

        wand.TransferRandomValue(flower.Transform, saveValue: true, saveToIndex: DataHolderColor.APPEND);
        Assert.True(wand.ValueExists(new Color(0.5f, 0, 0))); // the flower's other colour, but for rounding
        Assert.False(wand.ValueExists(Color.Red));
    }

    [Theory]
    [InlineData(3, 5, 0, ClampType.Clamp, 5, 1)]
    [InlineData(3, 5, 0, ClampType.Loop, 0, 1)]
    [InlineData(-5, 0, 5, ClampType.Loop, 5, 1)]
    [InlineData(3, 0, 5, ClampType.PingPong, 5, -1)]
    [InlineData(2_000_000_000, 0, 5, ClampType.PingPong, 5, -1)]
    [InlineData(-1, 0, 5, ClampType.PingPong, 3, 1)]
    [InlineData(1, 2, 2, ClampType.Clamp, 2, 1)]
    public void A_count_from_four_stays_within_its_bounds(
        int step, int clampMin, int clampMax, ClampType type, int value, int direction)
    {
        DataHolderInt count = AddHolder<DataHolderInt>("Count");
        count.values = [4];

        count.IncrementAndClampValue(0, step, clampMin, clampMax, type);

        Assert.Equal((value, direction), (count.values[0], count.direction));
    }

    [Fact]
    public void Flags_are_counted_turned_over_and_drawn()
    {
        DataHolderBool flags = AddHolder<DataHolderBool>("Flags");
        Assert.Equal((true, false), (flags.CheckAllTrue(), flags.CheckAnyTrue()));

        flags.values = [true, true, false];
        Assert.False(flags.CheckAtLeastTrue(1)); // in spite of its name, this asks whether at most one is true

        flags.SwitchValue(9, all: true);
        Assert.True(flags.CheckAtLeastTrue(1));

        flags.SwitchValue(0, all: false);
        Assert.Equal([true, false, true], flags.values);

        flags.SetOneRandomTrue();
        Assert.Single(flags.values, flag => flag);
    }

    [Fact]
    public void Texts_are_found_whole_or_by_a_part_and_tags_by_their_name()
    {
        DataHolderString texts = AddTexts("Words", "Kettle");
        Assert.Equal((false, true), (texts.ValueExists("kett"), texts.ValueExists("kett", contains: true)));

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

        parts.SetActiveExclusive(2, active: true);
        parts.SetPosition(0, new Vector2(1, 2), local: false);
        parts.SetFreeScale(1, Vector2.One, local: true);

        Assert.Equal((false, true), (first.GameObject.IsActiveSelf, third.GameObject.IsActiveSelf));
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

    private DataHolderString AddTexts(string name, params string[] texts)
    {
        DataHolderString holder = AddHolder<DataHolderString>(name);
        holder.values = [.. texts];
        return holder;
    }
}
