/*
 * Runs an ONNX model on named features, with the manifest saying which features make up each
 * input. The constructor checks the bytes and opens the session; Run builds one tensor for each
 * input of the model through CreateInputs and Values, and returns the first number of each output.
 * A feature that is missing or has no mapped number falls back to the manifest's default. Whatever
 * does not fit ends in an exception, which the caller must handle.
 */
using Halvark.Logging;
using Microsoft.ML.OnnxRuntime;
using Microsoft.ML.OnnxRuntime.Tensors;
using Newtonsoft.Json.Linq;

namespace Halvark.Ads;

/// <summary>A downloaded model, ready to answer.</summary>
sealed class ModelInference : IDisposable
{
    /// <summary>The key under which a model names a file that holds more of it.</summary>
    static ReadOnlySpan<byte> OutsideData => "\n\blocation"u8;

    readonly ILogger logger;
    readonly InferenceSession session;
    readonly ModelManifest manifest;

    /// <summary>Throws when the model cannot be used. It comes from outside, so it may bring neither code nor files.</summary>
    public ModelInference(byte[] model, ModelManifest manifest, ILogger logger)
    {
        // Must come before the session is created, which would follow such a reference. In the
        // protobuf form of a model, the line feed opens field 1 and the backspace is the length,
        // 8, of the word "location".
        if (model.AsSpan().IndexOf(OutsideData) >= 0) throw new InvalidDataException("The model keeps data outside of its file.");
        (this.manifest, this.logger) = (manifest, logger);
        // One thread and sequential execution keep a run on the calling thread. The options are
        // needed only while the session is built.
        using var options = new SessionOptions { IntraOpNumThreads = 1, InterOpNumThreads = 1, ExecutionMode = ExecutionMode.ORT_SEQUENTIAL };
        session = new(model, options);
    }

    /// <summary>
    /// The first value of each output, in order. Throws when the features do not fit the model.
    /// </summary>
    public OrderedDictionary<string, object?> Run(IReadOnlyDictionary<string, object?> features)
    {
        // The results hold native memory that is freed at the end of this method, so only plain
        // numbers are copied out of them.
        using var results = session.Run(CreateInputs(features));
        var outputs = new OrderedDictionary<string, object?>();
        foreach (var result in results) outputs[result.Name] = FirstValue(result);
        return outputs;
    }

    public void Dispose() => session.Dispose();

    /// <summary>Null when the feature has no number of this kind.</summary>
    internal static float? ToFloat(object? value) => Plain(value) switch
    {
        float number => number,
        double number => (float)number,
        int number => number,
        long number => number,
        "nan" => float.NaN,
        _ => null,
    };

    /// <summary>Of a long number the low 32 bits are taken.</summary>
    internal static int? ToInt(object? value, Dictionary<string, int>? texts) => Plain(value) switch
    {
        int number => number,
        long number => unchecked((int)number),
        string text when texts != null && texts.TryGetValue(text, out var number) => number,
        _ => null,
    };

    /// <summary>
    /// The server's values come as JSON tokens, whose whole numbers are long and whose fractions
    /// are double. Arrays and objects stay as they are and are refused later as unsupported.
    /// </summary>
    static object? Plain(object? value) => value is JValue json ? json.Value : value;

    /// <summary>
    /// Index 0 is the first element whatever the tensor's shape. A long is cut to its low 32 bits,
    /// so 4294967297 becomes 1.
    /// </summary>
    static object? FirstValue(DisposableNamedOnnxValue output) => output.Value switch
    {
        Tensor<float> numbers => numbers.GetValue(0),
        Tensor<int> numbers => numbers.GetValue(0),
        Tensor<long> numbers => unchecked((int)numbers.GetValue(0)),
        _ => null,
    };

    List<NamedOnnxValue> CreateInputs(IReadOnlyDictionary<string, object?> features)
    {
        if (manifest.Inputs == null) throw new InvalidDataException("Metadata has no inputs defined");
        var inputs = new List<NamedOnnxValue>();
        // The model decides which inputs are needed: further ones in the manifest are ignored, but
        // one missing there is an error.
        foreach (var (name, expected) in session.InputMetadata)
        {
            var input = manifest.Inputs.GetValueOrDefault(name)
                ?? throw new InvalidDataException($"Metadata has no input \"{name}\" defined that is present in the model");
            var count = input.Features.Count;
            // With five features, a model input of one dimension gets the shape [5], and any other
            // gets [1, 5], a batch of one.
            ReadOnlySpan<int> shape = expected.Dimensions.Length == 1 ? [count] : [1, count];
            // The manifest chooses between float and integer, but the model's own element type
            // settles the width of an integer; a wrong width would be rejected by the session.
            inputs.Add(input.Type switch
            {
                "float" or "float32" => NamedOnnxValue.CreateFromTensor(name, new DenseTensor<float>(Values(input, features, (value, _) => ToFloat(value)), shape)),
                "int" or "int32" or "int64" when expected.ElementType == typeof(long) =>
                    NamedOnnxValue.CreateFromTensor(name, new DenseTensor<long>(Array.ConvertAll(Numbers(), number => (long)number), shape)),
                "int" or "int32" or "int64" => NamedOnnxValue.CreateFromTensor(name, new DenseTensor<int>(Numbers(), shape)),
                _ => throw new InvalidDataException($"Unknown tensor type \"{input.Type}\""),
            });

            int[] Numbers() => Values(input, features, (value, feature) => ToInt(value, feature.StringRemap));
        }

        return inputs;
    }

    /// <summary>
    /// Values follow the order of the features in the manifest, and that order is all that tells
    /// the model which is which.
    /// </summary>
    T[] Values<T>(
        ModelManifest.InputMetadata input, IReadOnlyDictionary<string, object?> features, Func<object?, ModelManifest.FeatureMetadata, T?> convert) where T : struct
    {
        T[] values = [.. input.Features.Select(Value)];
        logger.Verbose?.Log($"Tensor values [{string.Join(',', values)}]");
        return values;

        T Value(ModelManifest.FeatureMetadata feature)
        {
            var value = Plain(features.GetValueOrDefault(feature.Name));

            // A text that the model has no number for counts as not known.
            var isKnown = value is string text && feature.StringRemap != null ? feature.StringRemap.ContainsKey(text) : value != null;
            // If "wifi" is mapped and "offline" is not, "offline" takes the default here, just
            // like null. Without a default the whole run fails.
            if (!isKnown) value = feature.Default?.Value ?? throw new InvalidDataException($"No input for feature \"{feature.Name}\"");
            // The default goes through the same conversion, so it can fail too. An integer input
            // refuses 14.5 rather than rounding it, and a float input takes no text but "nan".
            return convert(value, feature)
                ?? throw new InvalidDataException($"Unsupported {(isKnown ? "" : "default ")}value {value} ({value!.GetType().Name}) for feature \"{feature.Name}\"");
        }
    }
}
