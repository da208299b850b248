using Yearlight.Input;
using Yearlight.Input.Sources;

namespace Yearlight.Spare.Input;

/// <summary>Another way to fill a group of devices.</summary>
public static class InputGroupExtras
{
    extension(InputGroup group)
    {
        /// <summary>Lets go of all that the group has, listeners included, and takes these sources in their order.</summary>
        public void SetInputs(IEnumerable<IInput> inputs)
        {
            group.Destroy();
            foreach (IInput input in inputs) group.AddInput(input);
        }
    }
}
