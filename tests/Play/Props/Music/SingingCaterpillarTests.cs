using Content;
using Content.Cooking;
using Content.Music;
using Framework.Actions;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the singing caterpillar, which lives in a flower. At a touch of the flower it rises, sings a song and sinks again. Each part of
/// its body sings a note of its own.
/// </summary>
public class SingingCaterpillarTests() : PropTest(FurnishRoom)
{
    private const string FLOWER = "Singing caterpillar";

    private readonly List<char> _sungNotes = []; // as in the caterpillar's list of songs: 1 for the lowest part of its body

    private static CorvelleTwoCaterpillar Caterpillar => Part<CorvelleTwoCaterpillar>(FLOWER);

    private static float HeadHeight => Part<Transform>("Head").LocalY;

    private static void FurnishRoom(Stage room)
    {
        room.AddSingingCaterpillar(600, 664);
        room.AddToy(Foods.RedApple, 60, 744);
    }

    [Fact]
    public void It_sings_one_song_after_another_whatever_is_tapped_meanwhile()
    {
        WriteDownNotes();
        float sunkHeight = HeadHeight;
        foreach (string song in Caterpillar.Songs.Append(Caterpillar.Songs[0])) // after the last song, the first comes again
        {
            _sungNotes.Clear();
            Tap(FLOWER);
            WaitSeconds(3);
            Assert.True(IsUp(sunkHeight));
            Tap(FLOWER); // changes nothing, since the caterpillar is singing
            WaitUntil(() => HeadHeight <= sunkHeight);
            WaitSeconds(1);
            Assert.Equal(song, string.Concat(_sungNotes));
        }
    }

    [Theory]
    [InlineData(0.5f)] // while the caterpillar rises
    [InlineData(3)] // while it sings
    public void Left_while_it_is_up_it_sinks_and_sings_again(float secondsUntilLeft)
    {
        float sunkHeight = HeadHeight;
        Tap(FLOWER);
        WaitSeconds(secondsUntilLeft);
        LeaveAndComeBack();
        WaitUntil(() => HeadHeight <= sunkHeight);
        WaitSeconds(1);

        WriteDownNotes();
        Tap(FLOWER);
        WaitUntil(() => IsUp(sunkHeight));
        WaitUntil(() => HeadHeight <= sunkHeight);
        Assert.Contains(string.Concat(_sungNotes), Caterpillar.Songs);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void It_eats_the_apple_that_it_is_given(bool isSinging)
    {
        if (isSinging) Tap(FLOWER);
        WaitSeconds(2);
        Carry(Toy("red-apple"), Part<Socket>("Head/Mouth"));
        Assert.False(IsShown("red-apple"));
    }

    /// <summary>Returns whether the head has risen by more than two units, which is almost all of its way.</summary>
    private static bool IsUp(float sunkHeight) => HeadHeight > sunkHeight + 2;

    /// <summary>Adds each note to the list as soon as the caterpillar begins to sing it.</summary>
    private void WriteDownNotes()
    {
        foreach ((int index, ActionTransform note) in Caterpillar.NoteTransforms.Index())
        {
            char number = (char)('1' + index);
            note.m_transform.OnExecuteStart += () => _sungNotes.Add(number);
        }
    }
}
