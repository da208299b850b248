using System.Reflection;
using Yearlight.Engine.Utils;

namespace Yearlight.Spare.Utils;

/// <summary>More small helpers: copies of objects, and colours from text.</summary>
public static class CommonUtilExtras
{
    extension(CommonUtil)
    {
        /// <summary>"#rrggbb" or "#rrggbbaa", and of other lengths the first six digits; "0" is black, and what cannot be read is clear.</summary>
        public static Colour HexToColor(string hex)
        {
            if (hex == "0") return Colour.Black;
            string digits = hex.Replace("0x", "", StringComparison.Ordinal).Replace("#", "", StringComparison.Ordinal);
            try
            {
                return Colour.Parse(digits.Length is < 6 or 8 ? digits : digits[..6]);
            }
            catch (FormatException failure)
            {
                Log.Warning($"convert hex [{digits}] to color failed!");
                Log.Warning(failure.Message);
                return Colour.Clear;
            }
        }

        /// <summary>A copy that shares nothing with its model.</summary>
        public static T? Clone<T>(T? source) where T : class => source == null ? null : ObjectCopier.Copy(source);

        public static List<T?>? Clone<T>(List<T?>? source) where T : class => source?.ConvertAll(static one => CommonUtil.Clone(one));

        /// <summary>A new object of the same type with the same properties; what they refer to is shared.</summary>
        public static T CloneObject<T>(object o) where T : class
        {
            object copy = Activator.CreateInstance(o.GetType())!;
            foreach (PropertyInfo property in o.GetType().GetProperties())
                if (property is { CanRead: true, CanWrite: true } && property.GetIndexParameters().Length == 0) property.SetValue(copy, property.GetValue(o));
            return (T)copy;
        }

        public static List<TOutput> ConvertList<TInput, TOutput>(IEnumerable<TInput> inputList, Func<TInput, TOutput> converter) => [.. inputList.Select(converter)];
    }
}
