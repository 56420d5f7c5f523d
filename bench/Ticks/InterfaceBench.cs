using Content;

namespace Bench;

/// <summary>
/// Measures the user interface with a row of 50 buttons, each with a text, that is wider than the screen and can be scrolled.
/// </summary>
public class InterfaceBench : GameBench
{
    private const int BUTTONS = 50;

    private readonly List<Graphic> _hits = [];

    [GlobalSetup]
    public void AddButtons()
    {
        StartGame(new GameSetup { Assets = [Fonts.Regular] });
        new GameObject("Camera") { Tag = Camera.MAIN_TAG, Transform = { Z = -10 } }.AddComponent<Camera>();
        Canvas canvas = new GameObject("Canvas").AddComponent<Canvas>();
        canvas.Mode = CanvasMode.Camera;

        ScrollView view = AddChild<ScrollView>(canvas);
        view.Viewport.Stretch();
        view.GameObject.AddComponent<RectMask>();
        HorizontalLayoutGroup row = AddChild<HorizontalLayoutGroup>(view);
        row.GameObject.AddComponent<SizeFitter>().FitsWidth = true;
        view.Content = row.RectTransform;
        for (var i = 0; i < BUTTONS; i++)
        {
            Button button = AddChild<Image>(row).GameObject.AddComponent<Button>();
            AddChild<Text>(button).Value = $"Button {i}";
        }
        Game.Tick();
    }

    [Benchmark]
    public void TickAtRest() => Game.Tick();

    /// <summary>Finds what lies under a finger in the middle of the screen.</summary>
    [Benchmark]
    public int HitTest() => UserInterface.HitAll(Screen.Size / 2, _hits).Count;

    private static T AddChild<T>(Component parent) where T : Component =>
        new GameObject(typeof(T).Name, parent.Transform).AddComponent<T>();
}
