using Framework.Core;

namespace Desktop.Tests;

/// <summary>Shows the parents' gate in the gallery, where one can answer it by hand. There is no test here.</summary>
public class ParentsGateWindowTests
{
    /// <summary>The parents' gate over an empty sky. It comes again whenever it was answered or closed.</summary>
    [GalleryScene]
    private static void Gate()
    {
        MainCamera.Add().BackgroundColor = Content.Palette.Sky;
        Stage.Play(IE_Show());
    }

    private static IEnumerator IE_Show()
    {
        while (true)
        {
            Task<bool> answer = CrossPromoSystem.Instance.ParentalViewSystem.Show();
            while (!answer.IsCompleted) yield return null;
            Log.Information(answer.Result ? "Passed" : "Not passed");
            yield return Wait.Seconds(1);
        }
    }
}
