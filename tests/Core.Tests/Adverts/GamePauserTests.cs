using Framework.Ads;

namespace Core.Tests;

/// <summary>Tests the pause of a game, which full-screen adverts need.</summary>
public class GamePauserTests() : GameTest(new GameSetup { Assemblies = [typeof(GamePauser).Assembly] })
{
    [Fact]
    public void A_pause_of_the_game_lets_only_awaited_work_go_on()
    {
        int frames = 0; // in which the game went on
        new GameObject("Counter").AddComponent<Counter>().Counted = () => frames++;
        Tick();
        using (GamePauser pause = GamePauser.Pause())
        {
            Tick(); // the pause begins with the next frame
            int framesBeforePause = frames;
            int timesAsked = 0;
            Task awaited = MainThread.Until(() => ++timesAsked == 3); // asks once a frame
            Tick(5);
            Assert.True(awaited.IsCompleted);
            Assert.Equal(framesBeforePause, frames);
        }

        int framesAtEndOfPause = frames;
        Tick(2);
        Assert.True(frames > framesAtEndOfPause);
    }

    /// <summary>Counts the frames in which the game goes on.</summary>
    public class Counter : Behaviour
    {
        public Action? Counted;

        protected override void Update(float seconds) => Counted?.Invoke();
    }
}
