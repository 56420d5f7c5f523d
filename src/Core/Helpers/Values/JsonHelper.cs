namespace Framework.Utility;

/// <summary>Reads JSON whose top level is an array. The engine's own reader only takes objects.</summary>
public static class JsonHelper
{
    public static T[] GetJsonArray<T>(string json)
    {
        string wrapped = $"{{ \"array\": {json}}}";
        return Json.Read<Wrapper<T>>(wrapped).array;
    }

    private sealed class Wrapper<T>
    {
        public T[] array = []; // the name stands in the JSON text above
    }
}
