using System.Text;
using System.Text.Json;
using Yearlight.Core.Files;

namespace Yearlight.Spare.Utils;

/// <summary>Plain text of files, and objects as bytes to put into them.</summary>
public static class FileUtilsExtras
{
    extension(FileUtils)
    {
        public static string ReadStringASCII(string fullpath) => Encoding.ASCII.GetString(FileUtils.ReadFile(fullpath) ?? []);

        /// <summary>An object behind the name of its type; nothing for nothing.</summary>
        public static byte[]? SerializeToBinary(object? obj) =>
            obj == null ? null : JsonSerializer.SerializeToUtf8Bytes(new Dictionary<string, object> { [obj.GetType().ToString()] = obj }, ObjectFormat.Options);

        /// <exception cref="InvalidCastException">The bytes hold something else.</exception>
        public static T? DeserializeWithBinary<T>(byte[]? data)
        {
            if (data == null) return default;
            try
            {
                (string name, JsonElement record) = (JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(data) ?? []).FirstOrDefault();
                Type? type = ObjectFormat.KindsOf(typeof(T)).Prepend(typeof(T)).FirstOrDefault(kind => kind.ToString() == name);
                return type != null ? (T?)record.Deserialize(type, ObjectFormat.Options) : throw new InvalidCastException($"This is no {typeof(T).Name}, but \"{name}\".");
            }
            catch (JsonException failure)
            {
                throw new InvalidCastException($"This is no {typeof(T).Name}: {failure.Message}", failure);
            }
        }
    }
}
