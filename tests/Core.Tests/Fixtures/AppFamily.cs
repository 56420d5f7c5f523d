namespace Core.Tests;

/// <summary>The assets by which an app knows its family.</summary>
public static class AppFamily
{
    public static Asset[] CreateAssets(params (int Id, string App)[] apps) =>
    [
        new Asset<AppSettings>(AppSettings.RESOURCE_NAME, () => new AppSettings()),
        new Asset<TextAsset>("StreetData/data", () => new TextAsset(
            $"[{string.Join(", ", apps.Select(app => $$"""{"id": {{app.Id}}, "identifier": "{{app.App}}"}"""))}]")),
    ];
}
