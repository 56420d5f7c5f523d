using Framework.Extensions;

namespace Core.Tests;

/// <summary>
/// Tests holders of texts, and what all data holders have in common. A holder remembers which value was read last, and at first that is the
/// one with the index 0.
/// </summary>
public class TextHolderTests : FrameworkTest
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

        // "A" counts as read, so that "B" comes first.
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

        texts.SetValue("B", 1, add: true); // added, count
        texts.AddValue("C", 0); // added, count
        texts.SetValue("D", 1, add: true); // changed
        texts.RemoveCurrentValue(); // removed, count
        Assert.Equal("D B", texts.Read());
        Assert.Equal("added count added count changed removed count", diary.Read());
    }

    [Theory]
    [InlineData(int.MaxValue, "C")] // the next index is counted round and round the list
    [InlineData(-7, "A")] // a negative index counts as the one before the first
    public void Any_index_that_a_file_may_hold_leads_back_into_the_list(int saved, string next)
    {
        DataHolderString texts = AddTexts("Words", "A", "B", "C");
        texts.currentIndex = saved;

        Assert.Equal(next, texts.GetValue());
    }

    private DataHolderString AddTexts(string name, params string[] texts)
    {
        DataHolderString holder = Build(() => new GameObject(name).AddComponent<DataHolderString>());
        holder.values = [.. texts];
        return holder;
    }
}
