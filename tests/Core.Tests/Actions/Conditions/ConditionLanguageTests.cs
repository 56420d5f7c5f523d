using Framework.Actions;
using Framework.Extensions;
using Block = Framework.Actions.RawConditions.Block;

namespace Core.Tests;

/// <summary>
/// Content saves conditions as lines of text, such as <c>target socket_count > 2</c>: who, property, comparison, value and, for some
/// properties, a fifth word, such as the index of a held value. Here the target is a door, and the source a bowl.
/// </summary>
public class ConditionLanguageTests : FrameworkTest
{
    private readonly GameObject _door;
    private readonly GameObject _bowl;

    public ConditionLanguageTests()
    {
        _door = Build(() =>
        {
            var door = new GameObject("Door");
            door.AddComponent<SpriteRenderer>().Color = new Color(1, 0.501f, 0.5f);
            door.AddComponent<Rigidbody2D>().Mass = 2.5f;
            door.AddComponent<DataHolderInt>().values = [5, 7];
            door.AddComponent<DataHolderString>().values = ["bone"];
            door.AddComponent<DataHolderBool>().values = [true];
            door.AddComponent<DataHolderKeyTag>().values = [new KeyTag { Name = "Key" }];
            door.AddComponent<EventSequencer>().AddStep();
            door.AddComponent<MemberSamples>();
            return door;
        });
        _bowl = Build(() =>
        {
            Zone zone = Things.AddZone(5, 3, name: "Bowl");
            zone.GameObject.AddComponent<Socket>().tags = [new SocketTag { Name = "A" }, new SocketTag { Name = "B" }];
            return zone.GameObject;
        });
    }

    // Who, the property and the comparison can be written in capitals. A condition is about the target unless it begins with "source".
    // A fifth word that a property doesn't need is ignored, and so is all that follows. An empty line always holds.
    [Theory]
    [InlineData("", true)]
    [InlineData("Target NAME IS Door", true)]
    [InlineData("anyone name is Door and more words", true)]

    // Texts: "is" minds capitals, and "contains" and "has_not" don't. "print" never holds, because it only writes into the log.
    [InlineData("target name is door", false)]
    [InlineData("target name contains DOO", true)]
    [InlineData("target name has_not DOO", false)]
    [InlineData("target name print x", false)]
    [InlineData("target name == Door", false)] // only numbers and colours are compared like this
    [InlineData("target smell is_not x", false)] // there is no such property
    [InlineData("target renderer_spritename is_not Oak", true)] // the door has no sprite, and so no name of one either

    // Properties that are true or false: "is" asks whether they are true, and "is_not" whether they are false. The value is ignored.
    [InlineData("target has_child is_not x", true)]
    [InlineData("target is_socket is_not x", true)]
    [InlineData("target is_first_component_found_enabled is x", true)]
    [InlineData("target is_daytime is_not x", false)]

    // What the door doesn't have is compared with nothing, so that neither "is" nor "is_not" holds.
    [InlineData("target socket_enabled is_not x", false)]
    [InlineData("target socket_count == many", false)]
    [InlineData("target char_sitting is_not x", false)]
    [InlineData("target dataholder_float < 1", false)]

    // The bowl's socket is empty and has the tags A and B. One tag that passes is enough, and B is not A.
    [InlineData("SOURCE socket_tag is_not A", true)]
    [InlineData("source socket_tag is C", false)]
    [InlineData("source socket_count < 1", true)]

    // Colours are rounded to two decimals. A missing number counts as 0, and "!=" holds only if all four numbers differ.
    [InlineData("target renderer_color == 1,0.5,0.5,1", true)]
    [InlineData("target renderer_color == 1,0.5,0.5", false)]
    [InlineData("target renderer_color != 1,0,0,1", false)]
    [InlineData("target renderer_color != 0,0,0", true)]

    // Fractions are equal if they differ by no more than rounding.
    [InlineData("target physics_weight > 2.4", true)]
    [InlineData("target physics_weight != 2.5000001", false)]

    // Held values: the fifth word is an index. One that is no number counts as 0, and beyond the last value there is a 0.
    [InlineData("target dataholder_int == 7 1", true)]
    [InlineData("target dataholder_int == 5 first", true)]
    [InlineData("target dataholder_int == 0 3", true)]
    [InlineData("target dataholder_keytag is Key", true)]

    // Any member of a component: the fifth word says which.
    [InlineData("target _bool is_not x engine.spriterenderer+FlipX", true)]
    [InlineData("target _int == -1 Framework.Extensions.EventSequencer+last", true)]
    [InlineData("target _enum == 0 Framework.Extensions.EventSequencer+endBehaviour", true)]
    [InlineData("target _array_length == 1 Framework.Extensions.EventSequencer+modules", true)]
    [InlineData("target _float == 2.5 Engine.Rigidbody2D+Mass", true)]
    [InlineData("target _string is Door Engine.Transform+Name", true)]
    [InlineData("target _bool is_not x", false)] // no member is given
    public void A_line_is_checked_for_a_door_and_a_bowl(string line, bool holds) =>
        Assert.Equal(holds, RawConditions.Check(source: _bowl, target: _door, line));

    [Theory]
    [InlineData("target name is", "four words")]
    [InlineData("target dataholder_int == five", "no whole number")]
    [InlineData("target physics_weight < 1,5", "no number")]
    [InlineData("target _bool is x Foo+flag", "'Foo' is no type")]
    [InlineData("target _int > 0 System.Environment+ProcessId", "is no type")]
    [InlineData("target _bool is x Framework.Core.KeyTag+IsNeverSaved", "KeyTag is not a subclass of Component!")]
    [InlineData("target _bool is x Engine.SpriteRenderer+flipx", "flipx is not a Field nor a Property on Engine.SpriteRenderer")]
    [InlineData("target _bool is x Engine.SpriteRenderer", "is not a Field")]
    [InlineData("target _bool is_not x Core.Tests.MemberSamples+Internal", "is not a Field")]
    [InlineData("target _int == 1 Engine.SpriteRenderer+Color", "does not compare")]
    public void A_bad_line_is_logged_once_fails_and_is_found_in_content(string line, string complaint)
    {
        AssertFailsWithOneError(line, complaint);
        Assert.Contains(complaint, RawConditions.FindFault(line));
    }

    [Theory]
    [InlineData("target _bool is x Engine.Camera+IsEnabled", "Instance of Camera not found!")]
    [InlineData("target _bool is_not x Core.Tests.MemberSamples+Throwing", "Ouch")]
    public void A_member_that_cannot_be_read_is_logged_once_and_fails(string line, string complaint) =>
        AssertFailsWithOneError(line, complaint);

    [Fact]
    public void A_very_long_line_fails_and_does_not_flood_the_log()
    {
        AssertFailsWithOneError("target name is_not " + new string('x', 1_000_000), "longer than");
        Assert.All(Logged, line => Assert.InRange(line.Message.Length, 0, 300));
    }

    [Fact]
    public void No_mix_of_words_throws()
    {
        RawConditions.Init();
        Assert.Equal(58, RawConditions.property.Count); // all properties are known, so that none is left out below
        string[] comparisons = ["is", "has_not", "==", "<", "print", ""];
        string[] values = ["", "1", "NaN", ",,,,,", "99999999999"];
        string[] fifthWords = ["", " -1", " +", " Framework.Extensions.DataHolderBase`1+values", " Engine.Component+Transform"];
        IEnumerable<string> lines =
            from property in RawConditions.property.Keys
            from comparison in comparisons
            from value in values
            from fifthWord in fifthWords
            select $"target {property} {comparison} {value}{fifthWord}";

        int held = 0;
        foreach (string line in lines)
        {
            if (RawConditions.Check(null, _door, line)) held++;
            if (RawConditions.Check(null, _bowl, line)) held++;
        }

        Assert.NotEqual(0, held); // some of the lines make sense
        Assert.DoesNotContain(Logged, line => line.Kind == LogKind.Exception);
        ExpectError(""); // each line that cannot be read is named in the log
    }

    [Fact]
    public void Content_is_searched_for_the_slips_that_a_running_game_passes_over()
    {
        var answers = new GameObject("Answers", _door.Transform) { IsActiveSelf = false }.AddComponent<ActionConditions>();
        answers.AddCase(When.IsSocket.Yes | new Block("target smell is x", "sorce name is x", "target name == x")); // "sorce" is a slip

        Assert.Collection(ConditionAudit.FaultsIn(_door),
            fault => Assert.Contains("no property 'smell'", fault),
            fault => Assert.Contains("'sorce'", fault),
            fault => Assert.Matches("^Answers.*'=='", fault));
    }

    [Fact]
    public void Conditions_written_in_code_are_sound_lines()
    {
        Block held = When.HeldInt.At(1).Above(6) & When.HeldBool.Yes;
        Block ownProperties = When.SocketTag.OfSource.Is("B") & When.Weight.Is(2.5f)
            & When.RendererColor.Is(new Color(1, 0.501f, 0.5f)); // is rounded to 0.5 in the line
        Block members = When.Member((SpriteRenderer it) => it.FlipX).No
            & When.Member((EventSequencer it) => it.endBehaviour).Is(0)
            & When.LengthOf((EventSequencer it) => it.modules).Is(1);
        Block all = held & ownProperties & members; // each of these conditions holds
        Block child = When.CharAge.Is(CharacterAge.Child); // fails, because neither the door nor the bowl is a person

        Assert.Equal(["target char_age is 2"], child.modules![0].conditions!);
        Assert.Empty((all | child).FindFaults());
        Assert.True(((child | all) & new Block()).Check(_bowl, _door)); // an empty block always holds
        Assert.False(((child | all) & When.IsSocket.Yes).Check(_bowl, _door)); // the door is no socket
        Assert.Throws<ArgumentException>(() => When.Name.Is("Front door")); // a value is one word
    }

    [Fact]
    public void A_block_reports_what_its_last_line_found()
    {
        var bone = new GameObject("Bone", _bowl.Transform);

        // The bone is no socket, but it is in one: the bowl.
        Assert.True((When.IsSocket.Yes | When.InSocket.Yes).Check(null, bone, out Transform? found));
        Assert.Same(_bowl.Transform, found);

        // The last line is the one that fails, and it is about the bone itself.
        Assert.False((When.InSocket.Yes & When.IsSocket.Yes).Check(null, bone, out found));
        Assert.Same(bone.Transform, found);

        // An empty block holds, but looks at nothing.
        Assert.True(new Block().Check(null, null, out found));
        Assert.Null(found);

        Assert.False(When.IsSocket.No.Check(_door, null)); // without a target, no condition about it holds
    }

    [Fact]
    public void Asking_again_allocates_nothing()
    {
        Block block = When.Name.Has("bowl") | (When.HeldString.Is("bone") & When.HeldInt.At(1).Is(7) & When.InSocket.No);
        Assert.True(block.Check(_bowl, _door));

        AssertAllocatesNothing(() => block.Check(_bowl, _door));
    }

    private void AssertFailsWithOneError(string line, string complaint)
    {
        Assert.False(RawConditions.Check(_bowl, _door, line));
        Assert.False(RawConditions.Check(_bowl, _door, new string(line))); // another string object with the same text
        Assert.Equal(1, ExpectError(complaint));
    }
}

/// <summary>Has members that conditions can't read.</summary>
public class MemberSamples : Behaviour
{
    public bool Throwing => throw new InvalidOperationException("Ouch");

    internal bool Internal => false;
}
