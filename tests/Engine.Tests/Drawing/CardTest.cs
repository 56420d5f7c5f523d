namespace Engine.Tests;

/// <summary>A test that looks at what the graphics card is given to draw.</summary>
public abstract class CardTest() : GameTest(new GameSetup { Graphics = new RecordingGraphics() })
{
    protected RecordingGraphics Card => (RecordingGraphics)Game.Setup.Graphics!;

    /// <summary>Plays one frame, and returns the quads that it draws, back to front.</summary>
    protected List<RecordedQuad> DrawFrame()
    {
        Card.Forget();
        Tick();
        return Card.Quads;
    }
}
