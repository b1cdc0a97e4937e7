/*
 * Writes a logistic regression as an ONNX model, without an ONNX library. ToOnnx nests messages
 * made by Node, Constant and Value with ProtoWriter. The field numbers are those of the ONNX
 * format, so a wrong one gives a file that runtimes misread or reject.
 */
namespace Model;

/// <summary>A network of one neuron: the chance is the sigmoid of the weighted features.</summary>
static class LogisticModel
{
    const int FloatType = 1;
    const int FormatVersion = 8;
    const int OperatorVersion = 13;

    public static byte[] ToOnnx(string input, float[] weights, float bias)
    {
        // Gemm multiplies the 1 × n input by the n × 1 weights and adds the bias, and Sigmoid
        // turns the sum into the chance. With weight 0.1 and bias -48, a feature of 540 gives 6,
        // so about 0.998. Nodes must stand after those whose output they use.
        var graph = new ProtoWriter()
            .Message(1, Node("Gemm", "sum", input, "weights", "bias"))
            .Message(1, Node("Sigmoid", "chance", "sum"))
            .Text(2, "chance")
            .Message(5, Constant("weights", weights, weights.Length, 1))
            .Message(5, Constant("bias", [bias], 1))
            .Message(11, Value(input, 1, weights.Length))
            .Message(12, Value("chance", 1, 1));
        return new ProtoWriter()
            .Number(1, FormatVersion)
            .Message(7, graph)
            .Message(8, new ProtoWriter().Number(2, OperatorVersion))
            .ToArray();
    }

    static ProtoWriter Node(string operation, string output, params string[] inputs)
    {
        var node = new ProtoWriter();
        foreach (var input in inputs) node.Text(1, input);
        return node.Text(2, output).Text(4, operation);
    }

    /// <summary>
    /// The values go in as raw bytes, four per float, and their count must be the product of the
    /// shape.
    /// </summary>
    static ProtoWriter Constant(string name, float[] values, params int[] shape)
    {
        var constant = new ProtoWriter();
        foreach (var length in shape) constant.Number(1, length);
        return constant.Number(2, FloatType).Text(8, name).Bytes(9, [.. values.SelectMany(BitConverter.GetBytes)]);
    }

    static ProtoWriter Value(string name, params int[] shape)
    {
        var lengths = new ProtoWriter();
        foreach (var length in shape) lengths.Message(1, new ProtoWriter().Number(1, length));
        var tensor = new ProtoWriter().Number(1, FloatType).Message(2, lengths);
        return new ProtoWriter().Text(1, name).Message(2, new ProtoWriter().Message(1, tensor));
    }
}
