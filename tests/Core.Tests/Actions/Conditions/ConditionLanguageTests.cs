using Framework.Actions;
using Framework.Extensions;
using Block = Framework.Actions.RawConditions.Block;

namespace Core.Tests;

/// <summary>
/// Content saves conditions as lines of text, such as <c>target socket_count > 2</c>: who, property, comparison, value and, for some
/// properties, a fifth word. Here the target is a door, and the source a bowl.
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
            door.AddComponent<Touchy>();
            return door;
        });
        _bowl = Build(() =>
        {
            Zone zone = Things.AddZone(5, 3, name: "Bowl");
            zone.GameObject.AddComponent<Socket>().tags = [new SocketTag { Name = "A" }, new SocketTag { Name = "B" }];
            return zone.GameObject;
        });
    }

    // With a property that is true or false, "is" asks whether it is true, and "is_not" whether it is false. The value is ignored.
    [Theory]
    [InlineData("", true)]
    [InlineData("Target NAME IS Door", true)]
    [InlineData("anyone name is Door and more words", true)]
    [InlineData("target name is door", false)]
    [InlineData("target name contains DOO", true)]
    [InlineData("target name has_not DOO", false)]
    [InlineData("target name print x", false)]
    [InlineData("target name == Door", false)]
    [InlineData("target smell is_not x", false)]
    [InlineData("target has_child is_not x", true)]
    [InlineData("target is_socket is_not x", true)]
    [InlineData("target socket_enabled is_not x", false)]
    [InlineData("target socket_count == many", false)]
    [InlineData("SOURCE socket_tag is_not A", true)]
    [InlineData("source socket_tag is C", false)]
    [InlineData("source socket_count < 1", true)]
    [InlineData("target renderer_color == 1,0.5,0.5,1", true)]
    [InlineData("target renderer_color == 1,0.5,0.5", false)]
    [InlineData("target renderer_color != 1,0,0,1", false)]
    [InlineData("target renderer_color != 0,0,0", true)]
    [InlineData("target renderer_spritename is_not Oak", true)]
    [InlineData("target physics_weight > 2.4", true)]
    [InlineData("target physics_weight != 2.5000001", false)]
    [InlineData("target dataholder_int == 7 1", true)]
    [InlineData("target dataholder_int == 5 first", true)]
    [InlineData("target dataholder_int == 0 3", true)]
    [InlineData("target dataholder_keytag is Key", true)]
    [InlineData("target dataholder_float < 1", false)]
    [InlineData("target is_first_component_found_enabled is x", true)]
    [InlineData("target is_daytime is_not x", false)]
    [InlineData("target char_sitting is_not x", false)]
    [InlineData("target _bool is_not x engine.spriterenderer+FlipX", true)]
    [InlineData("target _int == -1 Framework.Extensions.EventSequencer+last", true)]
    [InlineData("target _enum == 0 Framework.Extensions.EventSequencer+endBehaviour", true)]
    [InlineData("target _array_length == 1 Framework.Extensions.EventSequencer+modules", true)]
    [InlineData("target _float == 2.5 Engine.Rigidbody2D+Mass", true)]
    [InlineData("target _string is Door Engine.Transform+Name", true)]
    [InlineData("target _bool is_not x", false)]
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
    [InlineData("target _bool is_not x Core.Tests.Touchy+Secret", "is not a Field")]
    [InlineData("target _int == 1 Engine.SpriteRenderer+Color", "does not compare")]
    public void A_bad_line_is_logged_once_fails_and_is_found_in_content(string line, string complaint)
    {
        AssertFailsWithOneError(line, complaint);
        Assert.Contains(complaint, RawConditions.FindFault(line));
    }

    [Theory]
    [InlineData("target _bool is x Engine.Camera+IsEnabled", "Instance of Camera not found!")]
    [InlineData("target _bool is_not x Core.Tests.Touchy+Temper", "Ouch")]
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
        Assert.Equal(58, RawConditions.property.Count); // so no property is left out below
        string[] comparisons = ["is", "has_not", "==", "<", "print", ""];
        string[] values = ["", "1", "NaN", ",,,,,", "99999999999"];
        string[] extras = ["", " -1", " +", " Framework.Extensions.DataHolderBase`1+values", " Engine.Component+Transform"];

        int held = (from property in RawConditions.property.Keys
                    from comparison in comparisons
                    from value in values
                    from extra in extras
                    from target in new[] { _door, _bowl }
                    select RawConditions.Check(null, target, $"target {property} {comparison} {value}{extra}")).Count(it => it);

        Assert.NotEqual(0, held);
        Assert.DoesNotContain(Logged, line => line.Kind == LogKind.Exception);
        ExpectError(""); // each line that cannot be read is named in the log
    }

    [Fact]
    public void Content_is_searched_for_the_slips_that_a_running_game_passes_over()
    {
        var answers = new GameObject("Answers", _door.Transform) { IsActiveSelf = false }.AddComponent<ActionConditions>();
        answers.AddCase(When.IsSocket.Yes | new Block("target smell is x", "sorce name is x", "target name == x"));

        Assert.Collection(ConditionAudit.FaultsIn(_door),
            fault => Assert.Contains("no property 'smell'", fault),
            fault => Assert.Contains("'sorce'", fault),
            fault => Assert.Matches("^Answers.*'=='", fault));
    }

    [Fact]
    public void Conditions_written_in_code_are_sound_lines()
    {
        Block all = When.HeldInt.At(1).Above(6) & When.SocketTag.OfSource.Is("B") & When.Weight.Is(2.5f) & When.HeldBool.Yes &
            When.RendererColor.Is(new Color(1, 0.501f, 0.5f)) & When.Member((SpriteRenderer it) => it.FlipX).No &
            When.Member((EventSequencer it) => it.endBehaviour).Is(0) & When.LengthOf((EventSequencer it) => it.modules).Is(1);
        Block child = When.CharAge.Is(CharacterAge.Child);

        Assert.Equal(["target char_age is 2"], child.modules![0].conditions!);
        Assert.Empty((all | child).FindFaults());
        Assert.True(((child | all) & new Block()).Check(_bowl, _door));
        Assert.False(((child | all) & When.IsSocket.Yes).Check(_bowl, _door));
        Assert.Throws<ArgumentException>(() => When.Name.Is("Front door"));
    }

    [Fact]
    public void A_block_reports_what_its_last_line_found()
    {
        var bone = new GameObject("Bone", _bowl.Transform);

        Assert.True((When.IsSocket.Yes | When.InSocket.Yes).Check(null, bone, out Transform? found));
        Assert.Same(_bowl.Transform, found);
        Assert.False((When.InSocket.Yes & When.IsSocket.Yes).Check(null, bone, out found));
        Assert.Same(bone.Transform, found);
        Assert.True(new Block().Check(null, null, out found));
        Assert.Null(found);
        Assert.False(When.IsSocket.No.Check(_door, null));
    }

    [Fact]
    public void Asking_again_allocates_nothing()
    {
        Block block = When.Name.Has("bowl") | (When.HeldString.Is("bone") & When.HeldInt.At(1).Is(7) & When.InSocket.No);
        Assert.True(block.Check(_bowl, _door));

        Assert.Equal(0, BytesAllocatedBy(() => block.Check(_bowl, _door)));
    }

    private void AssertFailsWithOneError(string line, string complaint)
    {
        Assert.False(RawConditions.Check(_bowl, _door, line));
        Assert.False(RawConditions.Check(_bowl, _door, new string(line))); // another string object with the same text
        Assert.Equal(1, ExpectError(complaint));
    }
}

/// <summary>Has one member that throws, and one that no line may reach.</summary>
public class Touchy : Behaviour
{
    public bool Temper => throw new InvalidOperationException("Ouch");

    internal bool Secret => false;
}
