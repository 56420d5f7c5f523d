namespace Core.Tests;

/// <summary>The apps of a family in which a test's game takes part. The game reads them from two assets.</summary>
public static class AppFamily
{
    /// <summary>Creates the two assets that name the apps of the family.</summary>
    /// <param name="apps">The number of each app, and its identifier, such as "talloway.sea".</param>
    public static Asset[] CreateAssets(params (int Id, string App)[] apps)
    {
        IEnumerable<string> entries = apps.Select(app => $$"""{"id": {{app.Id}}, "identifier": "{{app.App}}"}""");
        return
        [
            new Asset<AppSettings>(AppSettings.RESOURCE_NAME, () => new AppSettings()),
            new Asset<TextAsset>("StreetData/data", () => new TextAsset($"[{string.Join(", ", entries)}]")),
        ];
    }
}
