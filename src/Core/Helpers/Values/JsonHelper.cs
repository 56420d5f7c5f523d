namespace Framework.Utility;

/// <summary>For JSON that the engine's reader, which wants an object, does not take.</summary>
public static class JsonHelper
{
    /// <summary>Reads a JSON text whose top level is an array.</summary>
    public static T[] GetJsonArray<T>(string json) => Json.Read<Wrapper<T>>($"{{ \"array\": {json}}}").array;

    private sealed class Wrapper<T>
    {
        public T[] array = [];
    }
}
