/*
 * Builds a sign, saves and reloads it, and checks that the copy looks and works like the first.
 * BuildSign makes canvas, button and label under one root. Rectangles lists their world rectangles
 * from that root, so that the lists from before and after the load can be compared item by item.
 */
namespace Core.Tests;

/// <summary>Tests that parts of the interface survive a save. The sign here has a button with a label.</summary>
public class InterfaceRecordTests : GameTest
{
    private static readonly Asset<Font> TestFont = new("Fonts/Test", () => new Font());

    [Fact]
    public void A_sign_with_a_button_comes_back_in_its_place_and_takes_taps()
    {
        // The loaded label must have this very font instance, so the asset is registered before
        // the sign is built and saved.
        Resources.Add(TestFont);
        using var store = new SaveStore();
        MainCamera.Add();
        GameObject sign = Authoring.Build(BuildSign);
        Rect[] before = Rectangles(sign);

        sign = Assert.Single(store.Reload(sign));

        Assert.Equal(before, Rectangles(sign));
        Assert.Same(TestFont.Value, sign.GetComponentBelow<Text>()!.Settings.Font);
        int clicks = 0;
        sign.GetComponentBelow<Button>()!.Clicked.AddListener(() => clicks++);
        Tap(before[^1].Center); // the label in the middle of the button
        Assert.Equal(1, clicks);
    }

    private static Rect[] Rectangles(GameObject root) => [.. root.GetComponentsBelow<RectTransform>().Select(part => part.WorldRect)];

    private static GameObject BuildSign()
    {
        RectTransform sign = new GameObject("Sign").AddComponent<Canvas>().RectTransform;
        sign.Size = new(400, 300);
        sign.Pivot = Vector2.Zero;
        sign.LocalXY = new(1, -2);
        // 64 canvas units make one world unit, so the sign reaches from (1, -2) to about (7.25,
        // 2.69).
        sign.LocalScale = new(1 / 64f);

        RectTransform button = new GameObject("Button", sign).AddComponent<Image>().RectTransform;
        // Held by its top right corner, the button covers x 220 to 380 and y 230 to 290 of the
        // sign. Its middle (300, 260) is at about (5.69, 2.06) in the world.
        button.AnchorMin = Vector2.One;
        button.AnchorMax = Vector2.One;
        button.Pivot = Vector2.One;
        button.AnchoredPosition = new Vector2(-20, -10);
        button.Size = new Vector2(160, 60);
        button.GameObject.AddComponent<Button>();

        Text label = new GameObject("Label", button).AddComponent<Text>();
        label.RectTransform.Stretch(margin: 8);
        label.Settings.Font = TestFont;
        return sign.GameObject;
    }
}
