using Content;

namespace Bench;

/// <summary>A strip of 50 buttons with labels on a camera's canvas, without drawing.</summary>
public class InterfaceBench : GameBench
{
    private readonly List<Graphic> _hits = [];

    [GlobalSetup]
    public void Start()
    {
        StartGame(new GameSetup { Assets = [Fonts.Regular] });
        new GameObject("Camera") { Tag = Camera.MAIN_TAG, Transform = { Z = -10 } }.AddComponent<Camera>();
        Canvas canvas = new GameObject("Canvas").AddComponent<Canvas>();
        canvas.Mode = CanvasMode.Camera;

        ScrollView view = Add<ScrollView>(canvas);
        view.Viewport.Stretch();
        view.GameObject.AddComponent<RectMask>();
        HorizontalLayoutGroup row = Add<HorizontalLayoutGroup>(view);
        row.GameObject.AddComponent<SizeFitter>().FitsWidth = true;
        view.Content = row.RectTransform;
        for (var i = 0; i < 50; i++) Add<Text>(Add<Image>(row).GameObject.AddComponent<Button>()).Value = $"Button {i}";
        Game.Tick();
    }

    [Benchmark]
    public void TickAtRest() => Game.Tick();

    [Benchmark]
    public int HitTest() => UserInterface.HitAll(Screen.Size / 2, _hits).Count;

    private static T Add<T>(Component parent) where T : Component =>
        new GameObject(typeof(T).Name, parent.Transform).AddComponent<T>();
}
