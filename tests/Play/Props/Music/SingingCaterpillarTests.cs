using Content;
using Content.Cooking;
using Content.Music;
using Framework.Custom;

namespace Play;

public class SingingCaterpillarTests() : PropTest(FurnishRoom)
{
    private const string FLOWER = "Singing caterpillar";

    private readonly List<char> _sung = [];

    private static CorvelleTwoCaterpillar Caterpillar => Part<CorvelleTwoCaterpillar>(FLOWER);

    private static float Head => Part<Transform>("Head").LocalY;

    private static void FurnishRoom(Stage room)
    {
        room.AddSingingCaterpillar(600, 664);
        room.AddToy(Foods.RedApple, 60, 744);
    }

    [Fact]
    public void It_sings_one_song_after_another_whatever_is_tapped_meanwhile()
    {
        Listen();
        float sunk = Head;
        foreach (string song in Caterpillar.Songs.Append(Caterpillar.Songs[0]))
        {
            _sung.Clear();
            Tap(FLOWER);
            WaitSeconds(3);
            Assert.True(Head > sunk + 2);
            Tap(FLOWER);
            WaitUntil(() => Head <= sunk);
            WaitSeconds(1);
            Assert.Equal(song, string.Concat(_sung));
        }
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(3)]
    public void Left_while_it_is_up_it_sinks_and_sings_again(float after)
    {
        float sunk = Head;
        Tap(FLOWER);
        WaitSeconds(after);
        LeaveAndComeBack();
        WaitUntil(() => Head <= sunk);
        WaitSeconds(1);

        Listen();
        Tap(FLOWER);
        WaitUntil(() => Head > sunk + 2);
        WaitUntil(() => Head <= sunk);
        Assert.Contains(string.Concat(_sung), Caterpillar.Songs);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void It_eats_the_apple_that_it_is_given(bool isSinging)
    {
        if (isSinging) Tap(FLOWER);
        WaitSeconds(2);
        Carry(Toy("red-apple"), Part<Socket>("Head/Mouth"));
        Assert.False(IsShown("red-apple"));
    }

    private void Listen()
    {
        foreach ((int i, Framework.Actions.ActionTransform note) in Caterpillar.NoteTransforms.Index())
            note.m_transform.OnExecuteStart += () => _sung.Add((char)('1' + i));
    }
}
